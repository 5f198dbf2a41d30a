import { laporkan } from '../../runtime/coba';

/**
 * A view's hooks as the core calls them: an error in one is reported, and stops neither the round nor other gifts. The
 * view may still exchange the members of its own record.
 */
export function jagaKait<T extends object>(kait: T): T {
  const asli = kait as Record<string, unknown>;
  const hasil: typeof asli = {};
  for (const nama in asli) {
    const isi = asli[nama];
    if (typeof isi !== 'function') {
      hasil[nama] = isi && jagaKait(isi);
      continue;
    }
    hasil[nama] = (...masukan: unknown[]) => {
      try {
        return (asli[nama] as (...isi: unknown[]) => unknown)(...masukan);
      } catch (galat) {
        laporkan(galat);
        return undefined;
      }
    };
  }
  return hasil as T;
}
