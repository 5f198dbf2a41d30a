import { fmtMenitDetik } from '../../../shared/angka';
import { jepit } from '../../../shared/bersih/saring';
import { DAFTAR_TIM, type Tim } from '../../../shared/tim';
import { jepitSatu } from '../easing';
import type { DasarTampil } from './dasar';
import { EMAS, EMAS_TERANG, GARIS_BILAH, GRADASI_EMAS, gradasiTegak, KREM, kotak, NETRAL, panelGelap } from './goresan';
import type { Ctx, Foto, OpsiTulis, Penyumbang, PerTim } from './tipe';

export interface OpsiKepala {
  tim?: string;
  nama: string;
  foto?: Foto;
  alpha?: number;
  /** The team's best supporter: a gold ring and a crown. */
  utama?: boolean;
  tampilNama?: boolean;
  /** The widest the name may be, how far it is raised, and how far right of the head's middle it may reach. */
  lebarNama?: number;
  naikNama?: number;
  kananNama?: number;
}

export interface OpsiBilah {
  xa: number;
  xb: number;
  y: number;
  h?: number;
  /** What each team pushed. */
  maju: number;
  mundur: number;
  /** Metres by which `maju` leads; below 0 `mundur` does. */
  gap: number;
  px?: number;
  pxAngka?: number;
  chipH?: number;
}

export interface OpsiSkor {
  win?: Partial<PerTim<number>>;
  /** Time for the icons' motion. */
  t?: number;
}

export interface OpsiLomba extends OpsiSkor {
  ronde?: number;
  /** The race has not started yet. */
  siap?: boolean;
  /** Seconds left. */
  sisa?: number;
  /** 0 to 1. */
  kemajuan?: number;
}

// Styles of the texts that stand on the screen all the time.
const NAMA: OpsiTulis = { huruf: 'teks', tebal: 3, bayang: false, maksW: 150 };
const ANGKA_KIRI: OpsiTulis = { align: 'left', tebal: 3 };
const ANGKA_KANAN: OpsiTulis = { align: 'right', tebal: 3 };
const CHIP: OpsiTulis = {};
const JUDUL_TIM: OpsiTulis = { tebal: 4, maksW: 150 };
/** Clear of the third face. */
const METER_TIM: OpsiTulis = { align: 'left', tebal: 4, maksW: 78 };
const RONDE: OpsiTulis = { align: 'left', tebal: 4 };
const SISA: OpsiTulis = { align: 'right', tebal: 5 };
const LABEL_SKOR: OpsiTulis = { tebal: 5, maksW: 96 };
/** Widest win count that stays clear of the disc in the middle. */
const WIN_MAKS = 46;
const WIN_SKOR: OpsiTulis = { tebal: 7, maksW: WIN_MAKS };
const VS: OpsiTulis = { tebal: 5 };
const CARA: OpsiTulis = { huruf: 'teks', tebal: 3, bayang: false };

const STRIP = 'rgba(26,14,10,.82)';

export function buatHud({ P, LABEL, garis, ikon, lebarTeks, fmt, tulis, avatar, mahkota }: DasarTampil) {
  function kepalaPendukung(ctx: Ctx, x: number, y: number, r: number, opsi: OpsiKepala) {
    const { nama, foto, utama = false, alpha = 1, tampilNama = true, lebarNama = 150, naikNama = 0 } = opsi;
    const { kananNama = Number.POSITIVE_INFINITY } = opsi;
    const palet = P[opsi.tim === 'mundur' ? 'mundur' : 'maju'];
    ctx.save();
    ctx.globalAlpha *= jepitSatu(alpha);
    avatar(ctx, x, y, r, { foto, nama, cincin: utama ? EMAS : palet.b });
    if (utama) mahkota(ctx, x, y - r - 2, Math.max(0.5, r / 27));
    if (tampilNama) {
      const px = jepit(r * 0.72, 15, 17);
      const w = Math.min(lebarNama, lebarTeks(nama, px, 'teks')) + 14;
      const tengah = y - r - (utama ? r * 0.55 + 24 : 17) - naikNama;
      const xNama = x + Math.min(0, kananNama - w / 2);
      kotak(ctx, xNama - w / 2, tengah - 11, w, 22, 11, STRIP, 1.5, palet.a);
      tulis(ctx, nama, xNama, tengah, px, lebarNama === NAMA.maksW ? NAMA : { ...NAMA, maksW: lebarNama });
    }
    ctx.restore();
  }

  /** The tug bar between the teams, with the lead in its middle. */
  function bilahMeter(ctx: Ctx, opsi: OpsiBilah) {
    const { xa, xb, y, h = 26, maju, mundur, gap, px = 24 } = opsi;
    const { pxAngka = Math.round(0.68 * h), chipH = Math.round(1.75 * px) } = opsi;
    const w = xb - xa;
    const jumlah = maju + mundur;
    const bagian = jumlah > 0 ? maju / jumlah : 0.5;
    const tengah = y + h / 2;
    kotak(ctx, xa, y, w, h, h / 2, P.mundur.a);
    if (bagian > 0) {
      // The bar's own shape cuts the left end, so that a small share fills its corner and keeps a round tip.
      ctx.save();
      ctx.clip();
      kotak(ctx, xa - h, y, w * bagian + h, h, h / 2, P.maju.a);
      ctx.restore();
    }
    kotak(ctx, xa, y, w, h, h / 2, null, 3, GARIS_BILAH);
    tulis(ctx, fmt(maju), xa + 0.6 * h, tengah, pxAngka, ANGKA_KIRI);
    tulis(ctx, fmt(mundur), xb - 0.6 * h, tengah, pxAngka, ANGKA_KANAN);

    const sama = Math.abs(gap) < 0.5;
    const teks = sama ? 'SAMA' : `+${fmt(Math.abs(gap))} m`;
    const unggul = gap > 0 ? P.maju.a : P.mundur.a;
    const x = (xa + xb) / 2;
    const lebar = lebarTeks(teks, px) + 34;
    kotak(ctx, x - lebar / 2, tengah - chipH / 2, lebar, chipH, chipH / 2, sama ? NETRAL.a : unggul, 3, GARIS_BILAH);
    tulis(ctx, teks, x, tengah, px, CHIP);
  }

  function panelTim(
    ctx: Ctx,
    x: number,
    y: number,
    tim: Tim,
    isi: { meter: number; top?: readonly Partial<Penyumbang>[] },
  ) {
    const { a, b } = P[tim];
    panelGelap(ctx, x, y, 170, 84);
    kotak(ctx, x + 6, y + 6, 158, 28, 12, gradasiTegak(ctx, y + 6, y + 34, b, a), 2.5, garis);
    tulis(ctx, `TIM ${LABEL[tim]}`, x + 85, y + 21, 20, JUDUL_TIM);
    tulis(ctx, `${fmt(isi.meter)} m`, x + 12, y + 58, 24, METER_TIM, b);
    const top = isi.top ?? [];
    for (let i = 0; i < Math.min(3, top.length); i++) {
      const { foto, nama = '' } = top[i];
      avatar(ctx, x + 150 - 22 * i, y + 58, 11, { foto, nama, cincin: i === 0 ? EMAS : b });
    }
  }

  /** The win counts of both teams. */
  function skorVs(ctx: Ctx, x: number, y: number, skala: number, { win, t = 0 }: OpsiSkor) {
    ctx.save();
    ctx.translate(x, y);
    ctx.scale(skala, skala);
    for (const tim of DAFTAR_TIM) {
      const sisi = tim === 'maju' ? -1 : 1;
      kotak(ctx, sisi < 0 ? -236 : 46, -26, 190, 52, 24, gradasiTegak(ctx, -26, 26, P[tim].b, P[tim].a), 4, garis);
      ikon?.(ctx, tim, 214 * sisi, 26, 1, t);
      const menang = fmt(win?.[tim] ?? 0);
      // A long label moves outwards to make room for the count.
      const ruang = Math.min(WIN_MAKS, lebarTeks(menang, 44)) / 2 + Math.min(96, lebarTeks(LABEL[tim], 24)) / 2;
      tulis(ctx, LABEL[tim], Math.max(122, 74 + ruang) * sisi, 2, 24, LABEL_SKOR);
      tulis(ctx, menang, 66 * sisi, 2, 44, WIN_SKOR, EMAS_TERANG);
    }
    kotak(ctx, -36, -36, 72, 72, 36, '#1D1410', 4, EMAS);
    tulis(ctx, 'VS', 0, 2, 32, VS, GRADASI_EMAS);
    ctx.restore();
  }

  function panelLomba(ctx: Ctx, x: number, y: number, opsi: OpsiLomba) {
    const { ronde = 1, siap = false, sisa = 0, kemajuan = 0 } = opsi;
    panelGelap(ctx, x, y, 336, 84);
    tulis(ctx, `LOMBA ${ronde}`, x + 14, y + 22, 22, RONDE);
    tulis(ctx, siap ? 'SIAP' : `SISA ${fmtMenitDetik(Math.ceil(sisa))}`, x + 322, y + 22, 30, SISA);
    kotak(ctx, x + 14, y + 40, 308, 8, 4, 'rgba(255,255,255,.14)');
    kotak(ctx, x + 14, y + 40, Math.max(8, 308 * jepitSatu(kemajuan)), 8, 4, EMAS);
    skorVs(ctx, x + 168, y + 66, 0.62, opsi);
  }

  /** One line that says how to take part. */
  function stripCara(ctx: Ctx, x: number, y: number, teks: string, px = 15) {
    const w = lebarTeks(teks, px, 'teks') + 26;
    const h = Math.round(1.87 * px);
    kotak(ctx, x - w / 2, y, w, h, h / 2, STRIP, 2, 'rgba(255,236,200,.2)');
    tulis(ctx, teks, x, y + h / 2, px, CARA, KREM);
  }

  return { kepalaPendukung, bilahMeter, panelTim, panelLomba, skorVs, stripCara };
}
