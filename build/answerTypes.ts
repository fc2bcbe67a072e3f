import { fileURLToPath } from 'node:url'
import ts from 'typescript'
import type { Plugin } from 'vite'

const pathOf = (file: string) => fileURLToPath(new URL(`../${file}`, import.meta.url))
const table = pathOf('build/answers.ts')

function compile() {
  const { compilerOptions } = ts.readConfigFile(pathOf('tsconfig.json'), ts.sys.readFile).config
  const { options } = ts.convertCompilerOptionsFromJson({ ...compilerOptions, lib: ['ES2020'], types: [] }, pathOf(''))
  return ts.createProgram([table], options)
}

const { TypeFlags } = ts
const NOTHING = TypeFlags.Null | TypeFlags.Undefined | TypeFlags.Void | TypeFlags.Never
/** Of these nobody knows what they hold. */
const OPEN = TypeFlags.Any | TypeFlags.Unknown | TypeFlags.NonPrimitive

/** The types of `src/api/types/values.ts` that are read in a way of their own. */
const ownMarks: Record<string, string | undefined> = { UnixTime: '@', WrittenTime: '~', Sum: '=', QueryText: '&' }
const ownMarkOf = ({ aliasSymbol }: ts.Type) => aliasSymbol && ownMarks[aliasSymbol.name]

/** A text, a time in words, a sum. */
const TEXTS = ['', '~', '=']
const mayBeMissing = (type: ts.Type) => type.isUnion() && type.types.some(({ flags }) => flags & NOTHING)

/** How a field is read that may have these types; ":" when its spelling tells something. */
function markOf(types: ts.Type[]) {
  const has = (flags: ts.TypeFlags) => types.some((type) => type.flags & flags)
  const own = types.map(ownMarkOf).find(Boolean)
  if (own) return own === '=' && has(TypeFlags.NumberLike) ? '$' : own
  const texts = types.filter((type) => type.flags & TypeFlags.StringLike)
  const isWord = (type: ts.Type) => type.isStringLiteral() && (type.value === '' || Number.isNaN(Number(type.value)))
  if (has(TypeFlags.NumberLike)) return texts.length ? (texts.every(isWord) ? '%' : ':') : '#'
  if (has(TypeFlags.BooleanLike)) return texts.length ? ':' : '?'
  return texts.length ? '' : ':'
}

/**
 * Says how the fields of each record in the servers' answers are read, a line for each record; the first is that of all
 * answers. `src/api/readAnswer.ts` knows the marks.
 */
function describe(program: ts.Program) {
  const checker = program.getTypeChecker()
  const lines: string[] = []
  const lineOfRecords = new Map<string, number>()
  const numbers = new Map<ts.Type, number>()
  const numberOf = (type: ts.Type) => numbers.get(type) ?? numbers.set(type, numbers.size).size - 1

  const isList = (type: ts.Type): boolean =>
    type.isUnion() ? type.types.some(isList) : checker.isArrayType(type) || checker.isTupleType(type)

  /** All that a value can be; what a list holds is read like the value alone. */
  function kindsOf(type: ts.Type): ts.Type[] {
    if (type.flags & NOTHING) return []
    if (type.isUnion()) return type.types.flatMap(kindsOf)
    return isList(type) ? checker.getTypeArguments(type as ts.TypeReference).flatMap(kindsOf) : [type]
  }

  /** `isShared`: all records that stand here have the field. */
  function describeField(types: ts.Type[], isShared: boolean) {
    const kinds = types.flatMap(kindsOf)
    if (kinds.some(({ flags }) => flags & OPEN)) return ':'
    const records = kinds.filter((type) => type.flags & (TypeFlags.Object | TypeFlags.Intersection) && !ownMarkOf(type))
    const line = records.length ? lineOf(records) : ''
    const mark = markOf(kinds)
    if (TEXTS.includes(mark) && !types.some(isList) && (!isShared || types.some(mayBeMissing))) return `${mark}-${line}`
    if (mark && mark !== ':') return mark + line
    if (types.some(isList) && (records.length || !mark)) return `+${line}`
    return records.length ? `:${line}` : mark
  }

  /** The line of a record that is one of these. */
  function lineOf(records: ts.Type[]) {
    const key = [...new Set(records.map(numberOf))].sort().join()
    const known = lineOfRecords.get(key)
    if (known !== undefined) return known

    const line = lines.push('') - 1
    lineOfRecords.set(key, line)
    const fields = new Map<string, ts.Type[]>()
    const add = (name: string, type: ts.Type) => fields.set(name, [...(fields.get(name) ?? []), type])
    for (const record of records) {
      for (const field of checker.getPropertiesOfType(record)) add(field.name, checker.getTypeOfSymbol(field))
      for (const { type } of checker.getIndexInfosOfType(record)) add('*', type)
    }
    const described = [...fields].map(([name, types]) => [name, describeField(types, types.length === records.length)] as const)
    lines[line] = described.flatMap(([name, kind]) => (kind === ':' ? [] : name + kind)).join()
    return line
  }

  const source = program.getSourceFile(table)!
  const [answers] = checker.getExportsOfModule(checker.getSymbolAtLocation(source)!)
  lineOf([checker.getDeclaredTypeOfSymbol(answers!)])
  return lines.join('\n')
}

const NAME = 'virtual:answer-types'
const ID = `\0${NAME}`

/** Hands the app the types that the endpoint tables give the answers, so that it can read them in any spelling. */
export function answerTypes(): Plugin {
  let program: ts.Program | undefined
  let text = ''
  const read = () => {
    program = compile()
    text = describe(program)
  }
  return {
    name: 'answer-types',
    resolveId: (source) => (source === NAME ? ID : undefined),
    load(id) {
      if (id !== ID) return
      read()
      return `export default ${JSON.stringify(text)}`
    },
    handleHotUpdate({ file, modules, server }) {
      const known = server.moduleGraph.getModuleById(ID)
      if (!known || !program?.getSourceFile(file)) return
      const before = text
      read()
      if (text !== before) return [...modules, known]
    },
  }
}
