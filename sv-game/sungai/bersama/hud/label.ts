import { buatElemen } from '../../../runtime/elemen';
import { bilaBerubah, penulisKelas } from '../../../runtime/hud/penulis';
import { hurufAwal } from '../../../shared/hud';

/** A name over something in the scene; `x` and `y` are parts of the window, from its top left. */
export interface LabelAksi {
  teks: string;
  /** Becomes the label’s `data-tim`. */
  tim: string;
  x: number;
  y: number;
}

function buatSlot(lapis: HTMLElement) {
  const lencana = buatElemen('i', '');
  const nama = buatElemen('span', '');
  const el = lapis.appendChild(buatElemen('div', '', [lencana, nama]));
  return {
    el,
    tampil: penulisKelas(el, 'tampil'),
    teks: bilaBerubah<string>((teks) => {
      lencana.textContent = hurufAwal(teks);
      nama.textContent = teks;
    }),
    tim: bilaBerubah<string>((tim) => {
      el.dataset.tim = tim;
    }),
  };
}

/** The floating labels of a layer. Those in use have the class `tampil`; those above `batasAtas` stay hidden. */
export function buatKolamLabel(lapis: HTMLElement) {
  const kolam: ReturnType<typeof buatSlot>[] = [];
  return (daftar: readonly LabelAksi[], batasAtas = Number.NEGATIVE_INFINITY) => {
    while (kolam.length < daftar.length) kolam.push(buatSlot(lapis));
    for (let i = 0; i < kolam.length; i++) {
      const slot = kolam[i];
      const tampil = i < daftar.length && daftar[i].y >= batasAtas;
      slot.tampil(tampil);
      if (!tampil) continue;
      const { teks, tim, x, y } = daftar[i];
      slot.teks(teks);
      slot.tim(tim);
      slot.el.style.transform = `translate(${(100 * x).toFixed(2)}vw,${(100 * y).toFixed(2)}vh) translate(-50%,-100%)`;
    }
  };
}
