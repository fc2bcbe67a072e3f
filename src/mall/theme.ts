import { paled, readable } from '@/utils/colours'

const blue = {
  main: '#3C7AFF',
  price: '#383838',
  minor: 'rgba(60, 122, 255, 0.5)',
  pale: 'rgba(60, 122, 255, 0.1)',
  button: '#3C7AFF',
  gradient: '#3C7AFF',
}
const green = {
  main: '#42CA4D',
  price: '#FF7600',
  minor: 'rgba(108, 198, 94, 0.5)',
  pale: 'rgba(66, 202, 77, 0.1)',
  button: '#FE960F',
  gradient: '#4DEA4D',
}
const red = {
  main: '#e93323',
  price: '#e93323',
  minor: 'rgba(233, 51, 35, 0.5)',
  pale: 'rgba(233, 51, 35, 0.1)',
  button: '#FE960F',
  gradient: '#FF7931',
}

const themes = new Map<unknown, typeof blue>([
  [1, { ...blue, pale: 'rgba(9, 139, 243, 0.1)' }],
  [2, green],
  [4, blue],
])

/** The shop's colour as pages are drawn in it: the main shade reads on the pale ones, and white on it. */
function shadesOf(colour: string) {
  const sky = paled(colour, 0.16)
  return {
    primary: readable(colour, sky)[0],
    light: readable('#fff', colour)[1],
    soft: paled(colour, 0.08),
    sky,
  }
}

/** The mall's colours as CSS variables, by the number that the operator chose. */
export function themeOf(status: unknown) {
  const { main, price, minor, pale, button, gradient } = themes.get(status) ?? red
  const shades = shadesOf(main)
  return (
    `--view-theme: ${main};--view-priceColor:${price};--view-minorColor:${minor};` +
    `--view-minorColorT:${pale};--view-bntColor:${button};--view-gradient:${gradient};` +
    `--primary:${shades.primary};--primary-light:${shades.light};--primary-soft:${shades.soft};--sky:${shades.sky}`
  )
}

/** The main shade of such a theme, for what no style reaches. */
export const mainShade = (styles: string) => /--primary:([^;]+)/.exec(styles)?.[1]
