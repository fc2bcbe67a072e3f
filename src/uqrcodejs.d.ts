declare module 'uqrcodejs' {
  /** Squares of a QR code; `make` computes them from the data. */
  export default class UQRCode {
    static errorCorrectLevel: Record<'L' | 'M' | 'Q' | 'H', number>
    data: string
    errorCorrectLevel: number
    readonly moduleCount: number
    make(): void
    isBlack(x: number, y: number): boolean
  }
}
