import pluginVue from 'eslint-plugin-vue'
import tseslint from 'typescript-eslint'
import { house } from './build/house.js'

export default tseslint.config(
  { ignores: ['dist', 'unpackage', 'src/uni_modules'] },
  tseslint.configs.recommended,
  // Pages that a phone draws itself are written alike.
  pluginVue.configs['flat/essential'].map(({ files, ...config }) => ({ ...config, ...(files && { files: ['**/*.{vue,nvue}'] }) })),
  {
    files: ['**/*.{vue,nvue}'],
    languageOptions: { parserOptions: { parser: tseslint.parser } },
  },
  {
    rules: {
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      // A feature adds to the app's tables by declarations that only extend.
      '@typescript-eslint/no-empty-object-type': ['error', { allowInterfaces: 'with-single-extends' }],
      'vue/multi-word-component-names': 'off',
      'vue/no-v-text-v-html-on-component': ['error', { allow: ['view'] }],
    },
  },
  { files: ['src/**/*.{ts,vue,nvue}'], plugins: { house }, rules: { 'house/floors': 'error', 'house/stay': 'error' } },
)
