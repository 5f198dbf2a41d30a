/*
 * Draws the phases around a race: the countdown, the end of time and the results with their
 * podiums. Each picture is worked out from an age in seconds and the data passed in, and nothing
 * is remembered between calls, so a frame can be drawn again or skipped without harm. The result
 * card chooses between a podium per team and a joint one, and borrows the score from the HUD.
 */
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { jepitSatu } from '../easing';
import type { DasarTampil } from './dasar';
import {
  EMAS,
  EMAS_TERANG,
  GRADASI_EMAS,
  gradasiTegak,
  KREM,
  kotak,
  layarPenuh,
  MEDALI,
  NETRAL,
  PANEL_GELAP,
  TENGAH,
} from './goresan';
import type { buatHud } from './hud';
import type { Ctx, HasilDuaKubu, OpsiTulis, Penyumbang, PerTim } from './tipe';

export interface OpsiSiap {
  yBanner?: number;
  yAngka?: number;
  /** What follows the 1. */
  kata?: string;
}
export interface OpsiHabis {
  y?: number;
  /**
   * Top edge of the ribbon, whereas `y` is the middle of the title.
   */
  yPita?: number;
}
export interface OpsiPodium {
  /** Bottom of the columns, their middle and the distance between them. */
  alas?: number;
  cx?: number;
  jarak?: number;
}
export interface OpsiHasil {
  /**
   * Top of the card; everything on it is placed relative to this.
   */
  y0?: number;
  /** Shade over the game. */
  latar?: string;
  /**
   * Time handed to the score's drawing; the card's age unless given.
   */
  t?: number;
  /** Seconds until the next race. */
  jeda?: number;
}

/** The ready countdown's banner makes way for its numbers after so many seconds. */
export const MULAI_ANGKA_SIAP = 1.2;
const LAMA_ANGKA = 0.9;
/**
 * Three numbers of 0.9 s from 1.2 on end at 3.9; the start word has one second more.
 */
const AKHIR_SIAP = 4.9;

/** Height and width of the three columns. */
const KOLOM = [
  { tinggi: 210, lebar: 160, sisi: 0, r: 48 },
  { tinggi: 150, lebar: 150, sisi: -1, r: 40 },
  { tinggi: 110, lebar: 150, sisi: 1, r: 40 },
];

const KETERANGAN: OpsiTulis = { huruf: 'teks', tebal: 3 };

export function buatFase(dasar: DasarTampil, { skorVs }: Pick<ReturnType<typeof buatHud>, 'skorVs'>) {
  const { P, LABEL, TIM, PELARI, garis, fmt, tulis, avatar, mahkota } = dasar;
  // A tie has no winner and takes the neutral colours.
  const paletMenang = ({ menang }: HasilDuaKubu) => (menang ? P[menang] : NETRAL);

  /** The countdown before a race: its number, then 3, 2, 1 and the start word. */
  function hitungSiap(ctx: Ctx, t: number, ronde: number, opsi: OpsiSiap = {}) {
    const { yBanner = 338, yAngka = 380, kata = 'YA!' } = opsi;
    if (!(t >= 0 && t <= AKHIR_SIAP)) return;
    ctx.save();
    if (t < MULAI_ANGKA_SIAP) {
      ctx.globalAlpha *= Math.min(1, t / 0.3);
      kotak(ctx, 70, yBanner - 38, 580, 74, 22, PANEL_GELAP, 4, EMAS);
      tulis(ctx, `LOMBA ${ronde}`, TENGAH, yBanner, 44, {}, EMAS);
    } else {
      const f = t - MULAI_ANGKA_SIAP;
      // The tiny addend keeps a rounding error at a step's boundary from showing the old number
      // once more. Index 3 is the start word and lasts until the end.
      const ke = Math.min(3, Math.floor(f / LAMA_ANGKA + 1e-9));
      // The addend above can put the step's start a hair after `f`, hence the floor at 0.
      const b = Math.max(0, f - ke * LAMA_ANGKA);
      // Each step shrinks from 1.4 to full size in a third of a second. At t = 3.2, `f` is 2 and
      // `b` 0.2, so the number 1 stands at 1.16.
      const skala = 1.4 - Math.min(0.4, 1.2 * b);
      const angka = ke < 3;
      // The word stays solid for 0.6 s and is gone after 1 s, just as the countdown ends.
      if (!angka) ctx.globalAlpha *= 1 - jepitSatu((b - 0.6) / 0.4);
      // The origin moves to the text's middle first, so that scaling leaves it in place.
      ctx.translate(TENGAH, yAngka);
      ctx.scale(skala, skala);
      tulis(ctx, angka ? String(3 - ke) : kata, 0, 0, angka ? 170 : 130, { tebal: 18, maksW: 560 }, GRADASI_EMAS);
    }
    ctx.restore();
  }

  function waktuHabis(ctx: Ctx, hasil: HasilDuaKubu | null | undefined, umur: number, opsi: OpsiHabis = {}) {
    const { y = 430, yPita = 918 } = opsi;
    // A white flash that fades from 0.85 to nothing in a quarter of a second.
    if (umur < 0.25) {
      ctx.save();
      ctx.globalAlpha *= 0.85 * (1 - Math.max(0, umur) / 0.25);
      layarPenuh(ctx, '#fff');
      ctx.restore();
    }
    const skala = 1 + 2 * Math.max(0, 0.3 - umur);
    ctx.save();
    ctx.translate(TENGAH, y);
    ctx.scale(skala, skala);
    tulis(ctx, 'WAKTU HABIS!', 0, 0, 76, { tebal: 12 }, GRADASI_EMAS);
    ctx.restore();
    // The title needs no result; the ribbon waits until the title has settled, and stays away
    // without one.
    if (!hasil || umur <= 0.8) return;
    const { a, b } = paletMenang(hasil);
    kotak(ctx, 110, yPita, 500, 64, 20, gradasiTegak(ctx, yPita, yPita + 64, b, a), 4, garis);
    const teks = hasil.menang ? `${PELARI[hasil.menang]} UNGGUL ${fmt(hasil.selisih)} m` : 'SERI!';
    tulis(ctx, teks, TENGAH, yPita + 33, 30, { maksW: 470 });
  }

  /** The best three on columns that grow one after the other. */
  function podium3(ctx: Ctx, top3: readonly (Penyumbang & { tim: Tim })[], umur: number, opsi: OpsiPodium = {}) {
    const { alas = 830, cx = TENGAH, jarak = 160 } = opsi;
    for (const [i, { tinggi, lebar: w, sisi, r }] of KOLOM.entries()) {
      const orang = top3[i];
      // Column `i` starts 0.25 s after the one before and grows for 0.45 s. At 1.0 s the first two
      // are full, and the third is at T = 0.44, about 76 of its 110 px.
      const T = jepitSatu((umur - 0.3 - 0.25 * i) / 0.45);
      // With fewer than three givers the other places stay empty.
      if (!orang || T <= 0) continue;
      const { b, c } = P[orang.tim];
      const x = cx + sisi * jarak;
      const h = tinggi * (1 - (1 - T) ** 2);
      const y = alas - h;
      kotak(ctx, x - w / 2, y, w, h + 4, 12, gradasiTegak(ctx, y, alas, b, c), 3, garis);
      // Texts and picture wait until the column has 84 % of its height, then ride up with it.
      if (T < 0.6) continue;
      tulis(ctx, String(i + 1), x, y + 42, 54, { tebal: 7 }, i === 0 ? GRADASI_EMAS : '#fff');
      const yAvatar = y - r - 8;
      avatar(ctx, x, yAvatar, r, { foto: orang.foto, nama: orang.nama, cincin: MEDALI[i], tebal: 5 });
      if (i === 0) mahkota(ctx, x, yAvatar - r - 2, 1.5);
      tulis(ctx, orang.nama, x, y + 86, 26, { tebal: 4, maksW: w - 10 });
      tulis(ctx, `${fmt(orang.koin)} koin`, x, y + 114, 16, KETERANGAN, KREM);
      tulis(ctx, TIM[orang.tim], x, y + 138, 14, KETERANGAN, b);
    }
  }

  function barisPodium(ctx: Ctx, x: number, y: number, i: number, orang: Penyumbang, warna: string) {
    kotak(ctx, x - 135, y - 48, 270, 96, 18, 'rgba(255,255,255,.07)', 3, warna);
    tulis(ctx, String(i + 1), x - 114, y, 44, { tebal: 6 }, i === 0 ? GRADASI_EMAS : '#fff');
    // Ranks beyond the medals get a white ring.
    const cincin = MEDALI[i] ?? '#fff';
    avatar(ctx, x - 56, y, 32, { foto: orang.foto, nama: orang.nama, cincin, tebal: 4 });
    if (i === 0) mahkota(ctx, x - 56, y - 34, 1.1);
    tulis(ctx, orang.nama, x - 18, y - 14, 20, { align: 'left', tebal: 4, maksW: 150 });
    const gaya: OpsiTulis = { align: 'left', huruf: 'teks', tebal: 3, maksW: 150 };
    tulis(ctx, `${fmt(orang.koin)} koin`, x - 18, y + 20, 18, gaya, KREM);
  }

  /** Each team's givers in a column of its own. */
  function podiumPerTim(ctx: Ctx, perTim: PerTim<readonly Penyumbang[]>, umur: number, { y0 = 250 } = {}) {
    for (const [k, tim] of DAFTAR_TIM.entries()) {
      const x = k === 0 ? 210 : 510;
      const { a, b } = P[tim];
      const daftar = perTim[tim] ?? [];
      // The line slides out from behind the header.
      if (daftar.length === 0) {
        const y = y0 + 150 * jepitSatu((umur - 0.2 - 0.15 * k) / 0.4);
        tulis(ctx, 'belum ada pemberi gift', x, y, 17, { huruf: 'teks', tebal: 3, maksW: 250 }, KREM);
      }
      // Painted after the line above, so that the header hides it at the start of its way.
      kotak(ctx, x - 135, y0, 270, 40, 14, gradasiTegak(ctx, y0, y0 + 40, b, a), 3, garis);
      tulis(ctx, `PODIUM ${LABEL[tim]}`, x, y0 + 21, 21, { tebal: 4, maksW: 250 });
      // The list is not cut here. On the card three rows end at `y0` + 608 of the card, while a
      // fourth would reach 720 and leave its 700 px.
      for (const [i, orang] of daftar.entries()) {
        // Rows appear 0.2 s apart and the second team 0.15 s later: its third giver starts at 0.95
        // s and is solid at 1.3 s.
        const alfa = jepitSatu((umur - 0.4 - 0.15 * k - 0.2 * i) / 0.35);
        if (alfa <= 0) continue;
        ctx.save();
        ctx.globalAlpha *= alfa;
        barisPodium(ctx, x, y0 + 98 + 112 * i, i, orang, b);
        ctx.restore();
      }
    }
  }

  function isiHasil(ctx: Ctx, { podium = [], podiumTim }: HasilDuaKubu, umur: number, y0: number) {
    // Lists per team win over the joint podium, even when they are empty, as each column then has
    // its own line.
    if (podiumTim) podiumPerTim(ctx, podiumTim, umur, { y0: y0 + 238 });
    else if (podium.length > 0) {
      tulis(ctx, '3 BESAR LOMBA INI', TENGAH, y0 + 242, 24, { tebal: 4 }, EMAS_TERANG);
      // The tallest column ends at `y0` + 410, which leaves room for picture and crown below the
      // heading.
      podium3(ctx, podium, umur, { alas: y0 + 620 });
    } else tulis(ctx, 'Belum ada pemberi gift', TENGAH, y0 + 470, 22, KETERANGAN, KREM);
  }

  /** The card between two races: who won, the win counts and the givers. */
  function kartuHasil(ctx: Ctx, hasil: HasilDuaKubu | null | undefined, umur: number, opsi: OpsiHasil = {}) {
    if (!hasil) return;
    const { y0 = 210, latar = 'rgba(12,6,20,.55)', t = umur, jeda } = opsi;
    const { a, b } = paletMenang(hasil);
    ctx.save();
    // Fades the whole card in together; the rows multiply their own fade into this one.
    ctx.globalAlpha *= jepitSatu(umur / 0.4);
    layarPenuh(ctx, latar);
    kotak(ctx, 50, y0, 620, 700, 34, 'rgba(26,14,10,.95)', 4, EMAS);
    kotak(ctx, 70, y0 + 20, 580, 86, 26, gradasiTegak(ctx, y0 + 20, y0 + 106, b, a), 4, garis);
    const judul = hasil.menang ? `TIM ${LABEL[hasil.menang]} MENANG!` : 'SERI!';
    tulis(ctx, judul, TENGAH, y0 + 64, 46, { maksW: 560 });
    skorVs(ctx, TENGAH, y0 + 162, 1.15, { win: hasil.win, t });
    isiHasil(ctx, hasil, umur, y0);
    if (jeda !== undefined) {
      // Rounded up and never under 1: 4.2 s shows 5, and an overdue start still shows 1.
      const teks = `Lomba berikut ${Math.max(1, Math.ceil(jeda))}…`;
      tulis(ctx, teks, TENGAH, y0 + 668, 24, { huruf: 'teks', tebal: 5 }, KREM);
    }
    ctx.restore();
  }

  return { hitungSiap, waktuHabis, podium3, podiumPerTim, kartuHasil };
}
