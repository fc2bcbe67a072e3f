/** How many files the system's own chooser is told to allow. */
export const pickCount = (room: number) => room
