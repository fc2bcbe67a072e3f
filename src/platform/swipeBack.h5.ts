export const letSwipeBack = (_page: unknown, _isAllowed: boolean) => {}
