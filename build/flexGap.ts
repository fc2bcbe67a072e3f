import type { Plugin, Rule } from 'postcss'

/** Where `gap` in flex boxes is unknown (before Chrome 84 and iOS 14.5), margins keep the children apart. */
export const flexGap: Plugin = {
  postcssPlugin: 'flex-gap',
  Once(root) {
    // The children may be those of a slot, which a component's scoped styles don't reach by themselves.
    const isScoped = root.source?.input.file?.includes('&scoped')
    root.walkRules((rule) => {
      const { display, gap, 'flex-direction': direction, 'flex-wrap': wrap } = valuesOf(rule)
      if (!gap || !display?.includes('flex')) return
      const [row, column = row] = gap.split(' ')
      const [children, margins] =
        wrap === 'wrap'
          ? ['> *', { 'margin-right': column, 'margin-bottom': row }]
          : ['> * + *', direction === 'column' ? { 'margin-top': row } : { 'margin-left': column }]
      const declare = (values: object) => Object.entries(values).map(([prop, value]) => ({ prop, value, source: rule.source }))
      const inside = isScoped ? `:deep(${children})` : children
      rule.after({
        name: 'supports',
        // `inset` came to the web views when flex gaps did, or shortly after.
        params: 'not (inset: 0)',
        nodes: [
          { selector: rule.selector, nodes: declare({ gap: '0' }) },
          { selector: rule.selectors.map((selector) => `${selector} ${inside}`).join(), nodes: declare(margins) },
        ],
      })
    })
  },
}

function valuesOf(rule: Rule) {
  const values: Record<string, string> = {}
  rule.each((node) => {
    if (node.type === 'decl') values[node.prop] = node.value
  })
  return values
}
