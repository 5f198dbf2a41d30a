import { adalahRekam } from '../../../sv-game/shared/bersih/saring';
import { samaIsi } from '../dasar/banding';
import { namaMedan } from '../dasar/gabung-tiga';

// What a page calls the fields of a document: the name of the control that changed them.

/** The fields in which two documents differ. */
function medanBeda(a: unknown, b: unknown, nama = ''): string[] {
  if (samaIsi(a, b)) return [];
  if (Array.isArray(a) && Array.isArray(b)) return [nama, ...b.flatMap((isi, i) => medanBeda(a[i], isi, nama))];
  if (!adalahRekam(a) || !adalahRekam(b)) return [nama];
  return Object.keys({ ...a, ...b }).flatMap((kunci) => medanBeda(a[kunci], b[kunci], kunci));
}

/** The control whose event is being handled; "" outside of one. */
function namaKendali(): string {
  const sasaran = globalThis.event?.target;
  const kendali = sasaran && sasaran instanceof Element && sasaran.closest('input, textarea, select, button');
  if (!kendali) return '';
  const kelompok = kendali.matches('[role="radio"]') && kendali.closest('[role="radiogroup"]');
  const label = kendali instanceof HTMLInputElement ? kendali.labels?.[0]?.textContent : kendali.textContent;
  const nama = (kelompok || kendali).getAttribute('aria-label') ?? label ?? '';
  // The buttons beside a number.
  return nama.replace(/^(?:Kurangi|Tambah) /, '').trim();
}

export function buatSebutanMedan() {
  const sebutan = new Map<string, string>();
  return {
    /** An edit that the streamer makes just now. */
    catat(lama: unknown, baru: unknown): void {
      const nama = namaKendali();
      if (nama) for (const medan of medanBeda(lama, baru)) sebutan.set(medan, nama);
    },
    sebut: (medan: string): string => sebutan.get(medan) ?? namaMedan(medan),
  };
}
