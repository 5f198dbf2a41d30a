import { EASING, jepitSatu } from '../../../runtime/kanvas/easing';
import { campur } from '../../../shared/kurva';
import { muatNama, selebar, TEKS } from '../hud/teks';
import { gambarPelatLomba, type OpsiTeksLomba, taruhLomba, tulisTeksLomba } from '../kanvas';
import { type AmbilStiker, gambarStikerLomba, type StikerLomba } from '../kanvas/stiker';
import type { KartuGiftLomba, PentasLomba } from '../pentas';
import { LEBAR_PANGGUNG_LOMBA as LEBAR } from '../tetapan';
import { gambarLencanaGift } from './gambar-gift';
import { ARAH_LUAR, hadir, type LetakKartu, lamaMasuk, sudahKeluar, tertutup, tinggiKartuSamping } from './gerak';
import { DASAR_MAKS } from './mini';
import { ingatTulisan, meterKartu, TEKS_TUNDA, warnaKartu } from './tulisan';

// The cards of tiers 2 and 3 keep off the racers. Their captions stand in two rows at the team's edge, and the room
// between the edges goes to the newest stickers: the others shrink to a badge beside their caption.

const NAMA: OpsiTeksLomba = { huruf: 'teks', tebal: 4 };
const KETERANGAN = { w: 158, h: 54, baris: 60 };
/** Both rows of captions. */
const TINGGI_KETERANGAN_SAMPING = 2 * KETERANGAN.baris;
/** The way from the stage's side to the room of the stickers. */
const TEPI_RUANG = 174;
const TINGGI_LENCANA = 58;
const LAMA_KELUAR = 0.3;

const tulisanSamping = ingatTulisan<KartuGiftLomba>((_, kartu, ket) => {
  const ekor = (kartu.n > 1 ? `  ×${kartu.n}` : '') + (kartu.lain ? `  +${kartu.lain} penonton` : '');
  return { atas: muatNama(kartu.nama, 20, KETERANGAN.w - 20, '', ekor), bawah: ket ? meterKartu(kartu) : '' };
});

/** A sticker's foot, for a game that moves it off its team's place. */
export type KakiStikerSamping<P> = (pentas: P, diam: Readonly<LetakKartu>, w: number) => number;

/** A sticker's place, and the middle of its caption's top. */
const LETAK = { x: 0, y: 0, sk: 1, tinggi: 0, xKeterangan: 0, yKeterangan: 0 };

/** The record is reused. */
export function posisiSplashSampingLomba<P extends PentasLomba>(
  pentas: P,
  kartu: KartuGiftLomba,
  stiker: StikerLomba,
  kaki?: KakiStikerSamping<P>,
): Readonly<typeof LETAK> {
  const { splash, atas } = pentas.keadaan;
  const { kartuSedang, kolomMini } = pentas.rupa.tata;
  const { sisi, slot } = kartu;
  const luar = ARAH_LUAR[sisi];
  const urutan = splash.indexOf(kartu);
  let susut = 0;
  let berbagi = 0;
  for (let i = 0; i < splash.length; i++) {
    const lain = splash[i];
    if (lain.jenis === 'besar' || (lain.sisi === sisi && i > urutan)) susut = Math.max(susut, hadir(lain));
    else if (lain.sisi !== sisi) berbagi = Math.max(berbagi, hadir(lain));
  }
  LETAK.tinggi = tinggiKartuSamping(pentas, kartu);
  LETAK.sk = Math.min(1, ((LEBAR - 2 * TEPI_RUANG) * (1 - berbagi / 2)) / stiker.w);
  LETAK.x = LEBAR / 2 + luar * (LEBAR / 2 - TEPI_RUANG - (stiker.w * LETAK.sk) / 2);
  LETAK.y = kartuSedang[sisi].yKaki;
  if (kaki) LETAK.y = kaki(pentas, LETAK, stiker.w * LETAK.sk);

  // Where the room above the HUD would push the captions off the stage, they stand beside the column.
  const kurang = Math.max(0, kartuSedang[sisi].yKeterangan + TINGGI_KETERANGAN_SAMPING + atas - DASAR_MAKS);
  const x = kolomMini[sisi].x + kolomMini.w / 2 - (kurang ? luar * (kolomMini.w + 8) : 0);
  const y = kartuSedang[sisi].yKeterangan + slot * KETERANGAN.baris - kurang;
  const skLencana = TINGGI_LENCANA / LETAK.tinggi;
  LETAK.x = campur(LETAK.x, x - (luar * (KETERANGAN.w + stiker.w * skLencana)) / 2, susut);
  LETAK.y = campur(LETAK.y, y + KETERANGAN.h, susut);
  LETAK.sk = campur(LETAK.sk, skLencana, susut);

  const pergi =
    1 - EASING.outBack(jepitSatu(kartu.t / lamaMasuk(kartu))) + EASING.inCubic(sudahKeluar(kartu, LAMA_KELUAR));
  LETAK.x = campur(LETAK.x, LEBAR / 2 + luar * (LEBAR / 2 + 140), pergi);
  LETAK.xKeterangan = campur(x, LEBAR / 2 + luar * (LEBAR / 2 + KETERANGAN.w), pergi);
  LETAK.yKeterangan = y;
  return LETAK;
}

function gambarKeteranganKartuLomba(pentas: PentasLomba, x: number, y: number, kartu: KartuGiftLomba) {
  const { ctx } = pentas.konteks;
  const { palet } = pentas.rupa;
  const { atas, bawah } = tulisanSamping(pentas, kartu);
  const { w, h } = KETERANGAN;
  gambarPelatLomba(ctx, x - w / 2, y, w, bawah ? h : 34, 12, palet.pelat, 4, warnaKartu(pentas, kartu, 'utama'));
  tulisTeksLomba(ctx, atas, x, y + 17, 20, palet.putih, selebar(w - 20, NAMA));
  tulisTeksLomba(ctx, bawah, x, y + 38, 21, warnaKartu(pentas, kartu, 'terang'), selebar(w - 20));
  if (!kartu.tunda) return;
  const xTunda = x - ARAH_LUAR[kartu.sisi] * (w / 2 + 96);
  gambarPelatLomba(ctx, xTunda - 90, y + h - 26, 180, 26, 10, palet.pelatTipis, 3, palet.kremRedup);
  tulisTeksLomba(ctx, TEKS_TUNDA, xTunda, y + h - 13, 15, palet.krem, TEKS);
}

/** The action's sticker with the gift's picture, and the caption. */
export function gambarSplashSampingLomba<P extends PentasLomba>(
  pentas: P,
  ambil: AmbilStiker,
  kaki?: KakiStikerSamping<P>,
) {
  const { ctx } = pentas.konteks;
  for (const kartu of pentas.keadaan.splash) {
    if (kartu.jenis !== 'samping' || tertutup(pentas, kartu)) continue;
    const stiker = ambil(kartu.akey, tinggiKartuSamping(pentas, kartu), kartu.emas);
    const { x, y, sk, xKeterangan, yKeterangan } = posisiSplashSampingLomba(pentas, kartu, stiker, kaki);
    taruhLomba(ctx, x, y, sk * (1 + 0.1 * kartu.pop), 0.06 * ARAH_LUAR[kartu.sisi]);
    gambarStikerLomba(ctx, stiker);
    gambarLencanaGift(pentas, kartu.ev, stiker.w / 2 - 20, stiker.padBawah - stiker.h + 30, 20);
    ctx.restore();
    gambarKeteranganKartuLomba(pentas, xKeterangan, yKeterangan, kartu);
  }
}
