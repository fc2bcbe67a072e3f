import type { Component } from 'vue'
import CommentSheet from '@/components/mall/comments/CommentSheet.vue'
import type { CommentCalls } from '@/components/mall/comments/useComments'
import { mall } from '@/mall/api'
import GoodsSheet from './components/GoodsSheet.vue'

/** What opens over a video. */
export type SheetOf = 'comments' | 'goods'

const calls: CommentCalls = {
  on: 'video',
  read: mall.videos.getVideoComments,
  add: mall.videos.postVideoComment,
  like: mall.videos.postVideoCommentLike,
}

/** The sheet and what it takes; `counted` hears how many comments there are. */
export const sheetOf = (of: SheetOf, video: number, counted: (comments: number) => void): [Component, object] =>
  of === 'goods' ? [GoodsSheet, { video }] : [CommentSheet, { calls, subject: video, counted }]
