import { NodeTypes, type NodeTransform } from '@vue/compiler-core'

/** A line break in a template is layout, not text: without this it would show as a blank. */
export const lineBreaks: NodeTransform = (node, context) => {
  if (node.type !== NodeTypes.TEXT) return
  const { source } = node.loc
  if (/^\s*\n/.test(source)) node.content = node.content.trimStart()
  if (/\n\s*$/.test(source)) node.content = node.content.trimEnd()
  if (!node.content) context.removeNode()
}
