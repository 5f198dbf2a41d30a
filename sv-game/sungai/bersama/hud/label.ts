import { buatElemen } from '../../../runtime/elemen';
import { bilaBerubah, penulisKelas, untukNama } from '../../../runtime/hud/penulis';
import { keKiri, luruskanEkor } from '../../../shared/bersih/nama';
import { hurufAwal } from '../../../shared/hud';
import { type LabelAksi, type LetakLabel, type RuangLabel, susunLabel, teksMuat } from './susun-label';

export type { LabelAksi };

function buatSlot(lapis: HTMLElement) {
  const lencana = buatElemen('i', '');
  const nama = untukNama(buatElemen('span', ''));
  const el = lapis.appendChild(buatElemen('div', '', [lencana, nama]));
  return {
    el,
    tampil: penulisKelas(el, 'tampil'),
    teks: bilaBerubah<string>((teks) => {
      lencana.textContent = hurufAwal(teks);
      // A line that begins to the left runs there as a whole, with its count at the left end.
      nama.textContent = keKiri(/\p{L}/u.exec(teks)?.[0] ?? '') ? teks : luruskanEkor(teks);
    }),
    lebar: bilaBerubah<number>((unit) => el.style.setProperty('--nama', String(unit))),
    tim: bilaBerubah<string>((tim) => {
      el.dataset.tim = tim;
    }),
  };
}

/** The floating labels of a layer. Those in use have the class `tampil`. */
export function buatKolamLabel(lapis: HTMLElement) {
  const kolam: ReturnType<typeof buatSlot>[] = [];
  const letak: LetakLabel[] = [];
  const ruang: RuangLabel = { ux: 0, uy: 0, tepi: 0, atas: 0 };

  return {
    /**
     * Keeps so many HUD units free at each side and at the top: the former down to the part `sampai` of the window, the
     * latter below its part `ruangAtas`. `kanan` are boards at the right panel, their width and their lower end. Gift
     * cards take `bawah` units at the bottom.
     */
    ukur(
      tepi: number,
      atas: number,
      ruangAtas = 0,
      sampai = 1,
      kanan: readonly (readonly [number, number])[] = [],
      bawah = 0,
    ) {
      const u = Math.min(innerWidth, (9 / 16) * innerHeight) / 100;
      const [ux, uy] = [u / innerWidth || 0, u / innerHeight || 0];
      Object.assign(ruang, { ux, uy, tepi: tepi * ux, atas: atas * uy + ruangAtas, sampai });
      ruang.kanan = kanan.map(([lebar, bawah]) => ({ lebar: lebar * ux, sampai: bawah * uy }));
      ruang.bawah = 1 - bawah * uy;
      ruang.teks = teksMuat(1 / (ux || 1) - 2 * tepi - Math.max(0, ...kanan.map(([lebar]) => lebar)));
    },
    hindari(tengah: RuangLabel['tengah']) {
      ruang.tengah = tengah;
    },
    tulis(daftar: readonly LabelAksi[]) {
      while (kolam.length < daftar.length) {
        kolam.push(buatSlot(lapis));
        letak.push({ x: 0, y: 0, separuh: 0 });
      }
      susunLabel(daftar, ruang, letak);
      for (let i = 0; i < kolam.length; i++) {
        const slot = kolam[i];
        slot.tampil(i < daftar.length);
        if (i >= daftar.length) continue;
        const { x, y, teks = 0 } = letak[i];
        slot.teks(daftar[i].teks);
        slot.lebar(teks);
        slot.tim(daftar[i].tim);
        slot.el.style.transform = `translate(${(100 * x).toFixed(2)}vw,${(100 * y).toFixed(2)}vh) translate(-50%,-100%)`;
      }
    },
  };
}
