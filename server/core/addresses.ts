/** Own pictures, files and pages in a JSON text get the full address of the server, so that a phone finds them too. */
export const fullAddresses = (text: string, requestAddress: string) =>
  text.replace(/(?<=["',])\/(images|clips|uploads|documents|pay)\//g, `${new URL(requestAddress).origin}/$1/`)
