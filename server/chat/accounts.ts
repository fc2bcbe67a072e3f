import { endpoints } from '../../src/api/endpoints/all'
import { fail, handle } from '../core/handle'
import { chatSignature, userIdOf } from './messageData'

const { index } = endpoints

handle(index.get_sig, ({ member }) => ({ UserID: userIdOf(member), sig: chatSignature(userIdOf(member)) }))

handle(index.check_im_account, ({ query, db }) => ({
  AccountStatus: db.members.some((member) => userIdOf(member) === query.im_account) ? 'Imported' : 'NotImported',
}))

handle(index.create_relation, ({ query, db }) => {
  const id = Number(query.To_member_resume_id)
  if (!db.resumes.some((resume) => resume.member_resume_id === id)) fail(100, '简历不存在')
})

/** A chat is about the post of the one who hires, else about the resume of the other. */
handle(index.get_relation, ({ query, db }) => {
  const peer = db.members.find((member) => userIdOf(member) === query.left_user_id) ?? fail(100, '用户不存在')
  const post = db.posts.find(({ member_id, status }) => member_id === peer.member_id && status === 1)
  if (post) return { type: 1, position_id: post.id, type_id: post.rows[0].id }
  const hasResume = db.resumes.some(({ member_id }) => member_id === peer.member_id)
  return { type: hasResume ? 2 : 0, position_id: 0, type_id: 0 }
})

const phrases = [
  '您好，请问还在招人吗？',
  '工资怎么结算？',
  '什么时候可以到岗？',
  '工地包吃住吗？',
  '方便电话沟通吗？',
  '好的，稍后联系您。',
]

handle(index.quick_list, () => phrases.map((content, position) => ({ id: position + 1, content })))
