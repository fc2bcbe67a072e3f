const theme = (main: string, price: string, minor: string, pale: string, button: string, gradient = main) =>
  `--view-theme: ${main};--view-priceColor:${price};--view-minorColor:${minor};` +
  `--view-minorColorT:${pale};--view-bntColor:${button};--view-gradient:${gradient}`

const blue = (pale: string) => theme('#3C7AFF', '#383838', 'rgba(60, 122, 255, 0.5)', pale, '#3C7AFF')

const themes = new Map<unknown, string>([
  [1, blue('rgba(9, 139, 243, 0.1)')],
  [2, theme('#42CA4D', '#FF7600', 'rgba(108, 198, 94, 0.5)', 'rgba(66, 202, 77, 0.1)', '#FE960F', '#4DEA4D')],
  [4, blue('rgba(60, 122, 255, 0.1)')],
])
const red = theme('#e93323', '#e93323', 'rgba(233, 51, 35, 0.5)', 'rgba(233, 51, 35, 0.1)', '#FE960F', '#FF7931')

/** The mall's colours as CSS variables, by the number that the operator chose. */
export const themeOf = (status: unknown) => themes.get(status) ?? red
