import { ElementTypes, NodeTypes, type NodeTransform } from '@vue/compiler-core'

/** What the framework's own components do for their plain elements. */
const special = /^(hover.*|ref|selectable|user-select|space|decode)$/

/**
 * In the browser each `view` and `text` would be a component, hundreds on a list.
 * The plain ones become the elements that those components draw; `App.vue` has their styles.
 */
export const plainElements: NodeTransform = (node) => {
  if (node.type !== NodeTypes.ELEMENT || (node.tag !== 'view' && node.tag !== 'text')) return
  const isSpecial = node.props.some((prop) => {
    const argument = prop.type === NodeTypes.DIRECTIVE && prop.arg?.type === NodeTypes.SIMPLE_EXPRESSION && prop.arg.content
    return special.test(argument || prop.name)
  })
  if (isSpecial) return
  Object.assign(node, { tag: `uni-${node.tag}`, tagType: ElementTypes.ELEMENT })
}
