import { campur } from '../../runtime/kanvas/easing';
import { type Ctx, SEPUTARAN } from '../../runtime/kanvas/jalur';
import type { KeadaanPentoldaki } from '../inti';
import {
  GAMBAR_TOKOH_PENTOLDAKI,
  jalurWajik,
  PENEMPATAN_PENTOLDAKI,
  type SifatKucing,
  tinggiLabelKucing,
} from '../tokoh';
import type { PapanPin } from './pin';
import type { AdeganBarisan, AkhirInfo, TokohBarisan } from './tipe';

const UKURAN_RAJA = 1.55;
const BESAR_DENGAN_SENI = 1.15;
/** Seconds for which a new king sparkles. */
const LAMA_NOBAT = 1.6;
/** The winners' seats by the pond. */
const BANGKU = { mulai: -5.6, jarak: 0.42, sebaris: 12, naik: 0.35 };
/** A cat steps over an obstacle from this far before it to this far behind. */
const LANGKAH_RINTANGAN = 0.4;

const sifat: SifatKucing = {};
/** The cat that is being drawn: its metre, and its height above the road. */
const letak = { x: 0, naik: 0 };

function langkahi({ rintangan }: KeadaanPentoldaki, x: number): number {
  for (const { z, tersapu } of rintangan) {
    const jarak = Math.abs(x - z) / LANGKAH_RINTANGAN;
    if (jarak < 1 && !tersapu) return 0.45 * Math.cos((jarak * Math.PI) / 2);
  }
  return 0;
}

function terpental({ u }: AkhirInfo, { urutan }: TokohBarisan) {
  letak.x += u * (1.2 + 0.15 * urutan);
  letak.naik += 0.6 * Math.abs(Math.sin(Math.PI * u));
  sifat.mangkok = u >= 1;
  sifat.senang = u >= 1;
  if (u < 1) sifat.pose = 'terpental';
}

function keBangku({ u }: AkhirInfo, { urutan }: TokohBarisan, tv: number) {
  const baris = Math.floor(urutan / BANGKU.sebaris);
  const loncat = u < 1 ? 0.3 * Math.sin(SEPUTARAN * u) : 0.08 * Math.sin(3 * tv + urutan);
  letak.x = campur(letak.x, BANGKU.mulai + BANGKU.jarak * ((urutan % BANGKU.sebaris) + baris / 2), u);
  letak.naik = campur(letak.naik, BANGKU.naik * baris, u) + Math.abs(loncat);
  sifat.mangkok = u >= 0.9;
  sifat.senang = true;
}

/** Fills `letak`, and the pose in `sifat`. */
function aturSikap({ S, akhir, tv }: AdeganBarisan, tokoh: TokohBarisan) {
  const mendorong = S.fase === 'main' && (S.laju.mundur > 0 || S.adu.on);
  // A row is approached and never quite reached, so the front one is not at exactly 0.
  const terdepan = tokoh.urutan <= 3 && tokoh.oy < 0.05;
  letak.x = S.pos + tokoh.ox;
  letak.naik = tokoh.oy;
  sifat.pose = mendorong && terdepan ? 'dorong' : undefined;
  sifat.mangkok = false;
  sifat.senang = false;
  if (!akhir) letak.naik += langkahi(S, letak.x);
  else if (akhir.brak && akhir.maju) terpental(akhir, tokoh);
  else if (akhir.brak) keBangku(akhir, tokoh, tv);
}

/** Six diamonds that turn round a new king's head and fade; `u` runs from 0 to 1. */
function wajikNobat(ctx: Ctx, x: number, y: number, meter: number, u: number) {
  ctx.save();
  ctx.globalAlpha *= 1 - u;
  ctx.beginPath();
  for (let i = 0; i < 6; i++) {
    const sudut = (i * SEPUTARAN) / 6 + 4 * u;
    const jauh = (0.4 + 0.5 * u) * meter;
    jalurWajik(ctx, x + jauh * Math.cos(sudut), y + jauh * Math.sin(sudut), 0.08 * meter, 0.15 * meter);
  }
  ctx.fillStyle = '#fff2a0';
  ctx.fill();
  ctx.restore();
}

/** `sejakNobat` is the time since the king changed. */
export function gambarKucing(adegan: AdeganBarisan, tokoh: TokohBarisan, pin: PapanPin, sejakNobat: number) {
  const { ctx, kamera, dunia, meter, tebal, tv } = adegan;
  const { seni } = PENEMPATAN_PENTOLDAKI;
  aturSikap(adegan, tokoh);
  const x = kamera.keX(letak.x);
  const y = kamera.keY(dunia.tinggiTanah(letak.x) + letak.naik);
  const besar = meter * (0.35 + 0.65 * tokoh.muncul);
  const ukuran = besar * (tokoh.raja ? UKURAN_RAJA : 1);
  sifat.s = besar * (seni ? BESAR_DENGAN_SENI : 1);
  sifat.warna = tokoh.bulu;
  sifat.desain = tokoh.desain;
  sifat.fase = tokoh.fase;
  sifat.tv = tv;
  sifat.raja = tokoh.raja;
  sifat.kilau = sejakNobat < LAMA_NOBAT ? 1 : 0;
  GAMBAR_TOKOH_PENTOLDAKI.kucing(ctx, x, y, ukuran, tebal, sifat);

  if (!tokoh.raja) return;
  const kepalaX = x - (seni ? 0.1 * meter : 0.3 * ukuran);
  const puncak = seni ? tinggiLabelKucing(sifat.s) : -1.25 * ukuran;
  if (sifat.kilau) wajikNobat(ctx, kepalaX, y + 0.7 * puncak, meter, sejakNobat / LAMA_NOBAT);
  pin.pasang(tokoh, kepalaX, y + puncak);
}
