import en from '@/texts/en'

export function t(key: string, _parameters?: unknown, _language?: string): string {
  void en
  return key
}
