import { bilaBerubah, tambah } from '../../runtime/hud/penulis';
import { potongTeks } from '../../runtime/keadaan/jepit';
import { adalahRekam, jepit } from '../../shared/bersih/saring';
import { amankanHtml } from '../../shared/hud';
import { DAFTAR_TIM, perTim } from '../../shared/tim';
import type { PerTim } from '../inti';
import { KOMENTAR_PENTOLDAKI } from '../rupa';
import { htmlWajah } from './bagian';
import { type LetakPin, type PinHud, penulisLetak } from './pin';
import type { KomentarPentoldaki, LayarHud } from './tipe';
import { type Sementara, tampil, tuakan } from './tumpukan';

const PANJANG_KOMENTAR = { nama: 60, teks: 120 };
const PER_TIM = KOMENTAR_PENTOLDAKI.maksTampil / 2;
/** In HUD units: between a balloon and its pin, and the least from its tail to its side. */
const JARAK = { pin: 0.6, ekor: 2.5 };

interface Balon extends Sementara {
  readonly nama: string;
  /** Puts it over its writer's pin, or is false where a board leaves it no room; null once it stands in the column. */
  kepala: ((pin: LetakPin) => boolean) | null;
}

/** The viewers' comments: over the writer's head while his pin shows, else in his team's column. */
export function buatBalon(lapis: HTMLElement, kolom: PerTim<HTMLElement>, pin: PinHud, layar: LayarHud) {
  const komen = perTim((tim) => tambah(kolom[tim], 'pd-komen'));
  const tumpukan = perTim((): Balon[] => []);
  /** Comments since the last frame. In a flood only the newest ever become elements. */
  const baru = perTim((): (KomentarPentoldaki & { t: number })[] => []);

  function apungkan(el: HTMLElement): Balon['kepala'] {
    el.classList.add('kepala');
    lapis.append(el);
    const ekor = tambah(el, 'pd-ekor');
    const geserEkor = bilaBerubah<number>((px) => ekor.style.setProperty('translate', `${px}px`));
    const letak = penulisLetak(el);
    const { offsetWidth: w, offsetHeight: h } = el;
    return (tuju) => {
      const { u } = layar.tata;
      const x = jepit(tuju.x, pin.batas.kiri + w / 2, pin.batas.kanan - w / 2);
      const y = tuju.y - tuju.h - JARAK.pin * u;
      if (y - h < pin.bawahPenghalang(x, w / 2)) return false;
      const jangkau = Math.max(0, w / 2 - JARAK.ekor * u);
      letak(x, Math.max(pin.batas.atas + h, y));
      geserEkor(Math.round(jepit(tuju.x - x, -jangkau, jangkau)));
      return true;
    };
  }

  function lahirkan(isi: KomentarPentoldaki & { t: number }): Balon {
    const { tim, nama, teks, t } = isi;
    const kalimat = `<p><b>${amankanHtml(nama)}</b> ${amankanHtml(teks)}</p>`;
    const el = tambah(komen[tim], `pd-balon ${tim}`, `<div class="pd-balon-isi">${htmlWajah(isi)}${kalimat}</div>`);
    return { el, nama, akhir: t + KOMENTAR_PENTOLDAKI.lama, hapus: null, kepala: pin.cari(nama) && apungkan(el) };
  }

  function ikuti(balon: Balon, kolomTim: HTMLElement) {
    const tuju = pin.cari(balon.nama);
    if (tuju && balon.kepala?.(tuju)) return;
    balon.kepala = null;
    balon.el.classList.remove('kepala');
    balon.el.style.transform = '';
    kolomTim.append(balon.el);
  }

  function komentar(isi: KomentarPentoldaki, t: number): boolean {
    if (!layar.overlay.komentar || !adalahRekam(isi)) return false;
    const tim = isi.tim === 'mundur' ? 'mundur' : 'maju';
    const nama = potongTeks(isi.nama, PANJANG_KOMENTAR.nama);
    const teks = potongTeks(isi.teks, PANJANG_KOMENTAR.teks);
    if (!nama || !teks) return false;
    if (baru[tim].push({ tim, nama, av: isi.av, teks, t }) > PER_TIM) baru[tim].shift();
    return true;
  }

  function perbarui(t: number) {
    for (const tim of DAFTAR_TIM) {
      const daftar = tumpukan[tim];
      // While many are still fading, newcomers wait: the column stays short and the page small.
      if (baru[tim].length > 0 && daftar.length <= PER_TIM) daftar.push(...baru[tim].splice(0).map(lahirkan));
      tuakan(daftar, t, layar.overlay.komentar ? PER_TIM : 0);
      for (const balon of daftar) if (balon.kepala && tampil(balon)) ikuti(balon, komen[tim]);
    }
  }

  return { komentar, perbarui };
}
