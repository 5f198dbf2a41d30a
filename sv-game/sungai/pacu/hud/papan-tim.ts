/*
 * Builds the join hints, the team panels and the middle block once, then writes new values into
 * them. `update` passes each side's data to its panel, which spreads the best three over its
 * podium places and sets the meter. `setCara` and `setPemain` change the hints and player counts
 * apart from that, and `panggil` plays a flash on one panel. A podium place remembers whom it
 * shows, so that its picture is rebuilt only for a change of person.
 */
import { buatElemen } from '../../../runtime/elemen';
import { setTeks } from '../../../runtime/hud/kit';
import { bilaBerubah, penulisHtml, tambah } from '../../../runtime/hud/penulis';
import { amankanHtml, fmtAngka, htmlAvatar, SVG_MAHKOTA, SVG_ORANG, saringUrlGambar } from '../../../shared/hud';
import type { SisiHud } from '../tetapan';
import { cari, htmlLevel, tanpaAt } from './dasar';

type Kedua<T> = Record<SisiHud, T>;

interface Juara {
  nama: string;
  av?: string;
  lv?: number;
  /** The text under the name. */
  nilai: string;
}

interface IsiPanel {
  top: readonly Juara[];
  /** No coins call anything while the target is 0. */
  meter: { isi: number; target: number };
}

interface CaraGabung {
  kata?: unknown;
  gift?: unknown;
  img?: unknown;
}

/**
 * The order matters: the two logo words take their class by index from it.
 */
const SISI = ['kiri', 'kanan'] as const;
const LETUP_JUARA = [{ scale: 1 }, { scale: 1.25, offset: 0.4 }, { scale: 1 }];
const NYALA = { scale: 1.04, boxShadow: '0 0 1.4em .4em #ffd23f' };

/**
 * Joins the ways to enter that are given: both are linked with `atau`, one stands alone, and
 * neither gives an empty string. The picture appears only along with a gift.
 */
function htmlCara({ kata, gift, img }: CaraGabung): string {
  const gambar = saringUrlGambar(img);
  const bagian = [
    kata && `ketik <b>"${amankanHtml(kata)}"</b>`,
    gift && `${gambar && `<img src="${amankanHtml(gambar)}" alt="">`}<b>${amankanHtml(gift)}</b>`,
  ].filter(Boolean);
  return bagian.length > 0 ? `<small>GABUNG</small>${bagian.join('<small>atau</small>')}` : '';
}

function buatTempatJuara(podium: HTMLElement, peringkat: number) {
  const el = tambah(podium, `kit-juara p${peringkat}`, '<div class="kit-foto"></div><b dir="auto"></b><span></span>');
  const [foto, nama, nilai] = el.children;
  // Null differs from the empty mark of a free place, so the first `tulis()` builds the place with
  // its rank number.
  let tanda: string | null = null;
  function bangun(juara?: Juara) {
    el.classList.toggle('kosong', !juara);
    setTeks(nama, juara ? tanpaAt(juara.nama) : '');
    foto.innerHTML = juara
      ? `${htmlAvatar(juara.nama, juara.av)}${peringkat === 1 ? SVG_MAHKOTA : ''}${juara.lv ? htmlLevel(juara.lv) : ''}`
      : String(peringkat);
    if (juara) el.animate(LETUP_JUARA, 500);
  }
  function tulis(juara?: Juara) {
    // `nilai` is left out of the mark: a new score changes the text without rebuilding the picture
    // or replaying the animation.
    const baru = juara ? `${juara.nama}|${juara.av}|${juara.lv}` : '';
    if (baru !== tanda) bangun(juara);
    tanda = baru;
    setTeks(nilai, juara?.nilai ?? '');
  }
  tulis();
  return tulis;
}

function buatPanel(papan: HTMLElement, sisi: SisiHud, judul: { nama: string; meter: string }) {
  const el = tambah(
    papan,
    `kit-tim ${sisi}`,
    `<header><b>${amankanHtml(judul.nama)}</b><span>${SVG_ORANG}<em>0</em></span></header><div class="kit-podium"></div>` +
      `<div class="kit-meter"><i></i><b>${amankanHtml(judul.meter)}</b><span>0 / 0</span></div>`,
  );
  // Made in the order 2, 1, 3, so the winner stands in the middle of the markup. The names on the
  // left must keep to that order.
  const [kedua, pertama, ketiga] = [2, 1, 3].map((peringkat) => buatTempatJuara(cari(el, '.kit-podium'), peringkat));
  const batang = cari(el, '.kit-meter');
  const [isian, , angka] = batang.children;
  const tulisLebar = bilaBerubah<number>((persen) => isian.setAttribute('style', `width:${persen}%`));
  return {
    el,
    pemain: cari(el, 'em'),
    update({ top, meter }: IsiPanel) {
      // With fewer than three in `top`, the remaining places get undefined and turn empty.
      for (const [i, tulis] of [pertama, kedua, ketiga].entries()) tulis(top[i]);
      batang.toggleAttribute('hidden', meter.target === 0);
      // A percentage with one decimal, at most 100: 1 of 3 gives 33.3, and 5 of 4 gives 100. The
      // lower bound of 1 avoids dividing by a target of 0.
      tulisLebar(Math.round(Math.min(1, meter.isi / Math.max(1, meter.target)) * 1000) / 10);
      setTeks(angka, `${fmtAngka(meter.isi)} / ${fmtAngka(meter.target)}`);
    },
  };
}

/** The top of the HUD: how to join, each team's best pushers and call meter, the time and the WIN count. */
export function buatPapanTim(
  hud: HTMLElement,
  opsi: { logo: readonly [string, string] } & Kedua<{ nama: string; meter: string }>,
) {
  const strip = buatElemen('div', 'kit-strip');
  const papan = buatElemen('div', 'kit-papan');
  hud.prepend(strip, papan);
  const caraKiri = penulisHtml(tambah(strip, 'kit-cara kiri'));
  // Added between the left and the right hint, which is why `caraKiri` is made before it.
  tambah(strip, 'kit-logo').append(...opsi.logo.map((kata, i) => buatElemen('b', SISI[i], kata)));
  const cara = { kiri: caraKiri, kanan: penulisHtml(tambah(strip, 'kit-cara kanan')) };

  const kiri = buatPanel(papan, 'kiri', opsi.kiri);
  const tengah = tambah(papan, 'kit-tengah', '<small></small><time>0:00</time><p>WIN <b>0</b> <span>/ 10</span></p>');
  const panel = { kiri, kanan: buatPanel(papan, 'kanan', opsi.kanan) };
  const [ronde, waktu, win, target] = ['small', 'time', 'b', 'span'].map((tag) => cari(tengah, tag));

  return {
    setCara(isi: Kedua<CaraGabung>) {
      for (const sisi of SISI) cara[sisi](htmlCara(isi[sisi]));
    },
    setPemain(banyak: Partial<Kedua<number>>) {
      // A side that is not given keeps its count; 0 is written.
      for (const sisi of SISI) if (banyak[sisi] !== undefined) setTeks(panel[sisi].pemain, fmtAngka(banyak[sisi]));
    },
    update(isi: { ronde: string; waktu: string; win: number; target: number } & Kedua<IsiPanel>) {
      setTeks(ronde, isi.ronde);
      setTeks(waktu, isi.waktu);
      setTeks(win, isi.win);
      setTeks(target, `/ ${isi.target}`);
      for (const sisi of SISI) panel[sisi].update(isi[sisi]);
    },
    panggil(sisi: SisiHud) {
      // The repeated keyframe holds the glow for the first 30% of 1.6 s, about half a second,
      // before it fades.
      panel[sisi].el.animate([NYALA, { ...NYALA, offset: 0.3 }, { scale: 1, boxShadow: 'none' }], 1600);
    },
  };
}
