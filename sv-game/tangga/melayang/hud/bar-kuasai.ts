/*
 * Draws how long each side still dominates, as one wide bar or, when both do, as two halves under
 * a shared title. On each call gambarBarKuasai first updates a module-level record of every bar's
 * full length and time of appearance, and then draws from it. The current state comes from
 * kuasaiKini, so the bars agree with the rest of the game within a frame. It has to be called in
 * every frame, even when nothing is to be seen, because that is how a finished bar is cleared.
 */
import { jepitSatu } from '../../../runtime/kanvas/easing';
import { hafalkan, ingat } from '../../../runtime/kanvas/hafalan';
import { fmtJam } from '../../../shared/tangga/dorong';
import { DAFTAR_SISI, type PerSisi, type Sisi } from '../../../shared/tangga/sisi';
import { ambilSprite } from '../../aset/pemuat';
import { PALET } from '../../gaya';
import { gambarDiLetak } from '../../hud/kanvas/kotak';
import { BAYANGAN, gambarPelat, gradienTegak, masukKe, PELAT_PEKAT } from '../../hud/pelat';
import { BARIS_KOIN, yBarisKoin } from '../../hud/tata';
import { arahSisi, dibatasi, PUTIH, rataSisi, TEKS_MAKS } from '../../hud/teks';
import { keadaanTangga as S } from '../../keadaan';
import type { AksiLajurM } from '../../lajur';
import { type Ctx, garisi, jalurKotakBulatTangga } from '../../seni/kanvas';
import { type OpsiTeksHias, teksHias, ukurTeksTangga } from '../../seni/teks';
import { avatarNama, gambarChipAvatar } from '../avatar';
import { aksiKuasai, kuasaiKini } from './kuasai';

const LEBAR_SEPARUH = 298;
const RUPA = {
  naik: { isi: ['#5FE0FF', PALET.naik, PALET.naikTua], cincin: PALET.emasTerang },
  turun: { isi: ['#C98AF0', '#9149C8', '#5C2A86'], cincin: '#E9B8FF' },
};
const JUDUL_RAKSASA = 'ADU KUAT RAKSASA';
const TEKS = rataSisi({ tebal: 5 });
const JUDUL: OpsiTeksHias = { tebal: 4 };

/** Each bar's full length in seconds, which is 0 while it is away, and when it appeared. */
const skala: PerSisi<{ detik: number; muncul: number }> = {
  naik: { detik: 0, muncul: 0 },
  turun: { detik: 0, muncul: 0 },
};

type Aksi = Readonly<AksiLajurM> | undefined;

/**
 * Given whole seconds, so the arguments change about once a second and not in each frame, which
 * lets the finished text be reused.
 */
const teksSendiri = hafalkan((aksi: Aksi, nama: string, antre: number, detik: number) => {
  const menunggu = antre > 0 ? `  antre ×${antre}` : '';
  return `MENGUASAI ${fmtJam(detik)} · ${aksi?.nama ?? 'MENGUASAI'} · ${nama}${menunggu}`;
}, TEKS_MAKS);

/**
 * Here the count includes the running action: with two waiting it reads ×3, where the wide bar
 * says antre ×2.
 */
const teksRaksasa = hafalkan(
  (aksi: Aksi, antre: number, detik: number) =>
    `${fmtJam(detik)} ${aksi?.pendek ?? 'MENGUASAI'}${antre > 0 ? ` ·×${antre + 1}` : ''}`,
  TEKS_MAKS,
);

const idIkon = ingat((km: string) => `ikon.${km}`);

function gambarIkon(ctx: Ctx, aksi: Aksi, x: number) {
  const ikon = aksi?.baru && ambilSprite(idIkon(aksi.km));
  // Always 40 wide, with the height following the picture's proportions and centred on the bar's
  // middle.
  if (ikon) ctx.drawImage(ikon.bmp, x - 20, (-20 * ikon.h) / ikon.w, 40, (40 * ikon.h) / ikon.w);
  else teksHias(ctx, aksi?.glyph || '★', x, 0, 20, PUTIH);
}

/** About the bar's middle. */
function gambarBilah(ctx: Ctx, sisi: Sisi, lebar: number, porsi: number) {
  const { tinggi } = BARIS_KOIN;
  const kiri = -lebar / 2;
  const jari = tinggi / 2;
  gambarPelat(ctx, kiri, 4 - jari, lebar, tinggi, jari, BAYANGAN);
  gambarPelat(ctx, kiri, -jari, lebar, tinggi, jari, PELAT_PEKAT);
  ctx.save();
  // Clips to the outline that the plate just drew, so the square-edged fill and the gloss stay
  // within the rounded ends.
  ctx.clip();
  ctx.fillStyle = gradienTegak(RUPA[sisi].isi, -jari, jari);
  // With a direction of -1 both start and width change sign: the fill begins at the right edge and
  // runs to the left, which a canvas rectangle allows.
  ctx.fillRect(kiri * arahSisi(sisi), -jari, lebar * porsi * arahSisi(sisi), tinggi);
  ctx.fillStyle = 'rgba(255,255,255,.2)';
  ctx.fillRect(kiri, 3 - jari, lebar, 9);
  ctx.restore();
  jalurKotakBulatTangga(ctx, kiri, -jari, lebar, tinggi, jari);
  garisi(ctx, 5);
}

function gambarSisi(ctx: Ctx, sisi: Sisi, raksasa: boolean, waktu: number) {
  const kuasai = kuasaiKini();
  const arus = kuasai.utama[sisi];
  if (!arus) return;
  const aksi = aksiKuasai(sisi);
  const nama = kuasai.nama[sisi];
  // The flow's own picture is used only if the name shown is the flow's; otherwise it would put
  // one sender's face beside another's name.
  const av = (nama === arus.nama && arus.av) || avatarNama(nama);
  const arah = arahSisi(sisi);
  const lebar = raksasa ? LEBAR_SEPARUH : BARIS_KOIN.lebar;
  const luar = (-arah * lebar) / 2;
  // The tiny subtraction stops a rounding error from adding a second: 3.0000000001 gives 3, while
  // 2.4 still gives 3.
  const detik = Math.ceil(kuasai[sisi] - 1e-9);
  // What waits behind the action that it names, as that lane's chip says.
  const antre = S.antre[arus.akey]?.n ?? 0;
  const teks = raksasa ? teksRaksasa(aksi, antre, detik) : teksSendiri(aksi, nama, antre, detik);
  // A half bar sits flush with its own end of the row. At full width both branches give the same
  // middle.
  const x = BARIS_KOIN.x + (sisi === 'naik' ? lebar / 2 : BARIS_KOIN.lebar - lebar / 2);
  masukKe(ctx, x, yBarisKoin() + BARIS_KOIN.tinggi / 2, 1, Math.max(0.2, (waktu - skala[sisi].muncul) / 0.3));
  // The floor of 1 prevents a division by zero and keeps a bar of half a second from looking full.
  gambarBilah(ctx, sisi, lebar, jepitSatu(kuasai[sisi] / Math.max(1, skala[sisi].detik)));
  gambarIkon(ctx, aksi, luar + 20 * arah);
  gambarChipAvatar(ctx, nama, av, -luar - 20 * arah, 0, 30, RUPA[sisi].cincin);
  // Of the width, 44 is kept for the icon and 48 for the portrait, so a half bar leaves 206 for
  // its text.
  teksHias(ctx, teks, luar + 44 * arah, 0, raksasa ? 22 : 20, PUTIH, dibatasi(TEKS[sisi], lebar - 92));
  ctx.restore();
}

function gambarBaris(ctx: Ctx, waktu: number) {
  const { aktif } = kuasaiKini();
  const raksasa = aktif.naik && aktif.turun;
  for (const sisi of DAFTAR_SISI) gambarSisi(ctx, sisi, raksasa, waktu);
  if (!raksasa) return;
  const x = BARIS_KOIN.x + BARIS_KOIN.lebar / 2;
  const atas = yBarisKoin() - 17;
  const lebar = ukurTeksTangga(JUDUL_RAKSASA, 16) + 26;
  gambarPelat(ctx, x - lebar / 2, atas, lebar, 23, 11.5, 'rgba(42,26,16,.97)', 2.5, PALET.emasTerang);
  teksHias(ctx, JUDUL_RAKSASA, x, atas + 11.5, 16, PALET.emasTerang, JUDUL);
}

/** Over the coin bar: the seconds for which each side still dominates. True when it was drawn. */
export function gambarBarKuasai(ctx: Ctx, waktu: number): boolean {
  const kuasai = kuasaiKini();
  for (const sisi of DAFTAR_SISI) {
    const milik = skala[sisi];
    // Runs before the length is updated: while the bar is away its length is 0 and the time keeps
    // moving along, so it stops at the first visible frame. A clock that has gone back also
    // restarts the fade.
    if (milik.detik === 0 || waktu < milik.muncul) milik.muncul = waktu;
    // The longest time seen is the full length. A bar that starts with 8 seconds and has 5 left is
    // 5/8 full; if a gift lifts it to 12, it is full again.
    milik.detik = kuasai.aktif[sisi] ? Math.max(milik.detik, kuasai[sisi]) : 0;
  }
  if (!kuasai.aktif.naik && !kuasai.aktif.turun) return false;
  S.barisKoin = true;
  gambarDiLetak(ctx, 'meter', gambarBaris, waktu);
  return true;
}
