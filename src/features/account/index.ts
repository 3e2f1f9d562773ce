export { default as AccountForm } from './components/AccountForm.vue'
export { default as CodeField } from './components/CodeField.vue'
export { default as PhoneField } from './components/PhoneField.vue'
export { VERIFY_CODE_LEGNTH, WRONG_CODE } from './enums'
