/** A short notice; an empty text shows nothing. */
export function toast(title: string | undefined | null, duration = 1500, mask = false) {
  if (title) uni.showToast({ title, duration, mask, icon: 'none' })
}

interface Question {
  title?: string
  content?: string
  confirmText?: string
  cancelText?: string
  /** Leaves only the confirm button. */
  notice?: boolean
}

/** Asks the user; anything but the confirm button is a no. */
export function confirm({ title = '提示', notice = false, ...question }: Question): Promise<boolean> {
  return new Promise((resolve) => {
    uni.showModal({
      title,
      showCancel: !notice,
      confirmColor: '#0658E5',
      ...question,
      success: (answer) => resolve(answer.confirm),
      fail: () => resolve(false),
    })
  })
}
