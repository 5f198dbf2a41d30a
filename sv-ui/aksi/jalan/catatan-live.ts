import { buatKeadaanBacaan } from '../bacaan/baca-komentar';
import { buatPenghitungLive } from '../cocok/penghitung';

const catatanBaru = () => ({
  hitung: buatPenghitungLive(),
  /** When an action was last queued for a gift, by action id. */
  gift: new Map<string, number>(),
  /** Events of an outage: how many ran after all, and how many came too late. */
  hitungReplay: { jalan: 0, terlewat: 0 },
  /** When each viewer's free runs were admitted. */
  gratis: new Map<string, number[]>(),
  bacaan: buatKeadaanBacaan(),
});

/** What the runtime counts and remembers of one live. */
export type CatatanLive = ReturnType<typeof catatanBaru>;

let catatan: CatatanLive | undefined;

export function catatanLive(): CatatanLive {
  catatan ??= catatanBaru();
  return catatan;
}

export function resetPenghitungLive(): void {
  catatan = undefined;
}
