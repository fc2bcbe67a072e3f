import vm from 'node:vm'

const isWide = (letter: string) => letter > '\u2e7f'

const pen = {
  font: '',
  measureText(text: string) {
    const size = Number(/([\d.]+)px/.exec(this.font)?.[1])
    return { width: [...text].reduce((width, letter) => width + (isWide(letter) ? size : size / 2), 0) }
  },
}

/**
 * The framework has texts measured by a script in a page and waits for the answer, which a browser
 * can't give at once. Here Chinese letters are as wide as high, and others half of it.
 */
export const measure = (script: string) => vm.runInNewContext(script, { document: { createElement: () => ({ getContext: () => pen }) } })
