import type { LangkahAksi } from './katalog-langkah';

// The steps of an action, gathered from the files that hold them.

export * from '../durasi';
export * from './bersihkan-langkah';
export * from './katalog-langkah';
export * from './wadah';
export * from './waktu-langkah';

/** The ids of the screen points that a step uses. */
export function titikLangkah(langkah: LangkahAksi): string[] {
  const { point, dari, ke }: Record<string, unknown> = langkah;
  return [point, dari, ke].filter((id): id is string => typeof id === 'string' && id !== '');
}
