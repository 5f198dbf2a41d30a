import { buatElemen } from '../../../runtime/elemen';
import { untukNama } from '../../../runtime/hud/penulis';
import type { PesanTim } from '../../../runtime/sambungan';
import type { Tim } from '../../../shared/tim';

const KABAR_MAKS = 3;
const GABUNG_MS = 4000;

/** Puts a notice or a card on top of its column, which keeps three, and takes it away after a while. */
export function tumpuk(kolom: HTMLElement, kabar: HTMLElement, lamaMs: number): void {
  kolom.prepend(kabar);
  while (kolom.childElementCount > KABAR_MAKS) kolom.lastElementChild?.remove();
  setTimeout(() => kabar.remove(), lamaMs);
}

/** Tells of the viewer who has just joined a team or changed it; each message of the teams repeats the latest one. */
export function buatKabarGabung(kolom: HTMLElement, rupa: Record<Tim, { nama: string; kelas: string }>) {
  let terakhir = '';
  return (baru: PesanTim['baru']) => {
    // The id may be the viewer's own, so a change of team is news under the same id.
    const tanda = `${baru?.id}|${baru?.tim}`;
    if (!baru || tanda === terakhir) return;
    terakhir = tanda;
    const { nama, kelas } = rupa[baru.tim === 'mundur' ? 'mundur' : 'maju'];
    const kata = ` ${baru.cara === 'pindah' ? 'pindah ke' : 'gabung'} ${nama}`;
    tumpuk(kolom, buatElemen('div', kelas, [untukNama(buatElemen('b', '', String(baru.nama ?? ''))), kata]), GABUNG_MS);
  };
}
