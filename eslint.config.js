import pluginVue from 'eslint-plugin-vue'
import tseslint from 'typescript-eslint'

/** The rooms of `src/`, from the ground up: each imports from its own floor and from those below. */
const floors = [['utils', 'platform'], ['api'], ['store'], ['app', 'mall'], ['composables'], ['components']]
const features = [
  'pages', 'login', 'search', 'recruit', 'cooperate', 'company', 'office', 'settle', 'service', 'incomeinfo',
  'meinfo', 'vlnews', 'pages_c', 'pages_d',
]

/** Types may come from anywhere. */
const keepOut = (room, others) => ({
  files: [`src/${room}/**/*.{ts,vue}`],
  rules: {
    '@typescript-eslint/no-restricted-imports': ['error', {
      patterns: [{
        group: others.map((other) => `@/${other}/**`),
        allowTypeImports: true,
        message: 'Imports run downwards, and no feature takes from another: see docs/house.md.',
      }],
    }],
  },
})

export default tseslint.config(
  { ignores: ['dist', 'unpackage'] },
  tseslint.configs.recommended,
  pluginVue.configs['flat/essential'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: tseslint.parser } },
  },
  {
    rules: {
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      'vue/multi-word-component-names': 'off',
      'vue/no-v-text-v-html-on-component': ['error', { allow: ['view'] }],
    },
  },
  floors.flatMap((rooms, floor) =>
    rooms.map((room) => keepOut(room, [...floors.slice(floor + 1).flat(), ...features]))),
  features.map((room) => keepOut(room, features.filter((other) => other !== room))),
)
