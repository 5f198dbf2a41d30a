import type { TestProject } from 'vitest/node';
import { bukaSumber } from './sumber';

declare module 'vitest' {
  export interface ProvidedContext {
    peramban: string;
    alamat: string;
  }
}

/** One Chromium and one server of the page sources for all browser tests. */
export default async function siapkan({ provide }: TestProject) {
  const { peramban, alamat, tutup } = await bukaSumber();
  provide('peramban', peramban);
  provide('alamat', alamat);
  return tutup;
}
