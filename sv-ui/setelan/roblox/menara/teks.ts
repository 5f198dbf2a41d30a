/*
 * Turns the menara settings into the words and numbers that its pages show. Almost everything
 * about a gift goes through barisGiftLainMenara, which finds the tier for an amount of coins and
 * works out steps and seconds; the effect line, the table's footnote and the how-to-play list
 * build on it, so they agree with each other. The functions keep no state and take the document or
 * parts of it as arguments.
 */
import { type PapanGift, tingkatTerdekat } from '../../../../sv-game/shared/aturan/papan-gift';
import {
  AKSI_M,
  AKSI_SISI_M,
  type AturanMenara,
  aksiGratisM,
  aksiTingkatM,
  durDorong,
  fmtJam,
  type IdAksiMenara,
  JENIS,
  koinKuasaiM,
  koinSinemaM,
  LAJU_MAKS_M,
  type PemicuGratisM,
  type SetelanMenara,
  SINEMA_WAKTU,
  SISI_M,
  type Sisi,
  sisiKeTim,
  tanggaKoinMn,
  teksTangga,
} from '../../../../sv-game/shared/menara';
import { sisiDariTim } from '../../../../sv-game/shared/tangga/sisi';
import type { Tim } from '../../../../sv-game/shared/tim';
import { formatAngka, formatDesimal } from '../../../inti/dasar/angka';

// What menara's pages say about tiers, steps and seconds.

export const jalurGambarAksi = (km: IdAksiMenara): string => `./sv-games/${AKSI_M[km].gambar}`;

/** "▲ NAIK" */
export const judulSisi = (sisi: Sisi): string => `${sisi === 'naik' ? '▲' : '▼'} ${JENIS[sisi].judul}`;

/** "Layangan Tarik / Ember Tumpah" */
export const labelTingkat = (tingkat: number): string =>
  SISI_M.map((sisi) => AKSI_M[aksiTingkatM(sisi, tingkat)].label).join(' / ');

/** What a gift of so many coins does that is not on the board; at a tier's price, what that tier does. */
export function barisGiftLainMenara(harga: number, aturan: AturanMenara, papan: PapanGift) {
  // Rounds first, then lifts to at least one coin: 149.6 counts as 150, and 0 as 1.
  const koin = Math.max(1, Math.round(harga));
  const tingkat = tingkatTerdekat(koin, papan);
  // Relies on SISI_M listing naik before turun; another order would swap the two actions.
  const [naik, turun] = SISI_M.map((sisi) => aksiTingkatM(sisi, tingkat));
  // The flags are read from the NAIK action and stand for both sides, so the two actions of a tier
  // have to carry the same ones.
  const { sinema, kuasai } = AKSI_M[naik];
  // Steps follow the gift's own coins, not the tier's price: 171 coins on a 120-coin tier give
  // 3,420 steps at 20 a coin, not 2,400.
  const tangga = tanggaKoinMn(aturan, koin);
  return { koin, tingkat, naik, turun, tangga, detik: durDorong(tangga), sinema, kuasai };
}

/** The board's prices, and one far above them. */
export const koinGiftLainMenara = ({ koin }: PapanGift): number[] => [...new Set([...koin, 5000])];

export function katalogPapanMenara() {
  const kolom = (sisi: Sisi) =>
    AKSI_SISI_M[sisi].map((km) => ({ nama: AKSI_M[km].label, gambar: jalurGambarAksi(km), ikon: AKSI_M[km].ikon }));
  // The board calls its columns maju and mundur where the game says naik and turun.
  return { maju: kolom('naik'), mundur: kolom('turun') };
}

/**
 * The position indeks must exist in papan.koin. For mundur and 6 the default board gives 199
 * coins, hence "−3.980 tangga · 0:40 · momen kamera · MENGUASAI".
 */
export function efekTingkatMenara({ aturan, papan }: SetelanMenara, tim: Tim, indeks: number): string {
  const { tangga, detik, sinema, kuasai } = barisGiftLainMenara(papan.koin[indeks], aturan, papan);
  const bagian = [teksTangga(sisiDariTim(tim), tangga), fmtJam(detik)];
  if (sinema && aturan.sinematik !== 'mati') bagian.push('momen kamera');
  if (kuasai) bagian.push('MENGUASAI');
  return bagian.join(' · ');
}

export function teksAksiGratisMenara(pemicu: PemicuGratisM): string {
  const { km, tangga } = aksiGratisM(pemicu);
  const { label, tingkat } = AKSI_M[km];
  // A trigger set to 'tim' has no fixed side, so the actions of both sides are named; otherwise
  // just the chosen one.
  return `${pemicu.sisi === 'tim' ? labelTingkat(tingkat) : label} · ${formatAngka(tangga)} tangga`;
}

export function teksSinematikMenara(papan: PapanGift): Record<AturanMenara['sinematik'], string> {
  const koin = `${formatAngka(koinSinemaM(papan))} koin ke atas`;
  // The pause lasts for the splash and the camera together, so their times are added.
  const detik = formatDesimal(SINEMA_WAKTU.splash + SINEMA_WAKTU.kamera);
  return {
    penuh: `Penuh: gift ${koin} tampil dengan splash besar lalu momen kamera di dalam game, tokoh aksinya sendiri bekerja pada Anda. Game berhenti sebentar ±${detik} detik secara adil: Anda, semua dorongan, jam MENGUASAI, hitung mundur & tembok ikut berhenti; gift yang masuk selama itu tetap dihitung dan jalan sesudahnya. Gift ${koin} beruntun digabung ×n.`,
    singkat:
      'Singkat: splash besar dan momen kamera pendek tanpa menghentikan game. Cocok bila gift besar datang beruntun.',
    mati: `Mati: gift ${koin} tampil dengan splash besar biasa seperti aksi lain, tanpa momen kamera. Bar MENGUASAI tetap tampil.`,
  };
}

export function kakiTabelTingkat({ aturan, papan }: SetelanMenara): string {
  // Adding 51 to the first cinematic price gives a sample gift that normally falls between two
  // tiers. The action named is that of the tier found for the sum, so the example holds even if
  // the next price is closer.
  const { koin, tingkat, tangga } = barisGiftLainMenara(koinSinemaM(papan) + 51, aturan, papan);
  // Durations at the first MENGUASAI price and at the board's highest, such as 0:50 for 250 coins
  // and 4:00 for 1,200.
  const lama = [koinKuasaiM(papan), papan.koin[papan.koin.length - 1]].map(
    (harga) => `${formatAngka(harga)} koin = ${fmtJam(barisGiftLainMenara(harga, aturan, papan).detik)}`,
  );
  return `Gift di antara tingkat memakai aksi tingkat di bawahnya, jumlah tangganya mengikuti koin gift (gift ${formatAngka(koin)} koin = ${labelTingkat(tingkat)} ${formatAngka(tangga)} tangga). Mulai ${formatAngka(koinKuasaiM(papan))} koin dorongan mengalir paling cepat ${LAJU_MAKS_M} tangga per detik (${lama.join(', ')}).`;
}

/** The cheapest gift of a side's column, and its action. */
function giftGabungMenara(papan: PapanGift, sisi: Sisi): { gift: string; aksi: string } | null {
  const kolom = papan.gift[sisiKeTim(sisi)];
  // Cells run in tier order, so the first filled one is the cheapest. Its index also picks the
  // action, which ties the order of AKSI_SISI_M to that of the board.
  const indeks = kolom.findIndex((sel) => sel.length > 0);
  return indeks < 0 ? null : { gift: kolom[indeks][0].gift, aksi: AKSI_M[AKSI_SISI_M[sisi][indeks]].label };
}

export function daftarCaraMainMenara({ papan, gratis, aturan }: SetelanMenara): string[] {
  const lama = (koin: number) => fmtJam(barisGiftLainMenara(koin, aturan, papan).detik);
  // A side without gifts adds nothing. If neither has one, the whole sentence is left out, along
  // with its leading space.
  const gabung = SISI_M.flatMap((sisi) => {
    const isi = giftGabungMenara(papan, sisi);
    return isi ? [`${isi.gift} = gabung Tim ${JENIS[sisi].judul} + ${isi.aksi}`] : [];
  });
  const lewatGift = gabung.length > 0 ? ` Gift ${gabung.join(', gift ')}.` : '';
  // The order is part of the result: the test reads the joining rule as the second entry.
  return [
    'Anda memanjat batu-batu melayang dengan D / → (jalan) dan Spasi (lompat +1 tangga). Avatar Roblox Anda sendiri yang bermain.',
    `Penonton gabung dengan komentar persis "${gratis.kataNaik}" (Tim NAIK) atau "${gratis.kataTurun}" (Tim TURUN).${lewatGift}`,
    'Pindah tim kapan saja: komentar kata tim atau gift papan tim lawan memindahkan penonton, tanpa kunci ronde dan tanpa jeda. Like dan gift lain tidak pernah memindahkan.',
    `10 tingkat aksi tiap tim (${papan.koin.map(formatAngka).join(' / ')} koin). Makin besar gift, makin jauh dorongannya; dorongan dua tim berjalan bersamaan dan dijumlah.`,
    `${aturan.sinematik === 'mati' ? '' : `Gift ${formatAngka(koinSinemaM(papan))} koin ke atas = MOMEN KAMERA. `}Gift ${formatAngka(koinKuasaiM(papan))} koin ke atas = LEBIH LAMA MENGUASAI (${lama(koinKuasaiM(papan))} sampai ${lama(papan.koin[papan.koin.length - 1])}): bar MENGUASAI tampil, gift lawan = ADU KUAT, dua MENGUASAI bertemu = ADU KUAT RAKSASA.`,
    'Di puncak 1.000 bertahan sampai hitungan habis = WIN +1. Tembok 2 jebol = WIN −1. Tiap ronde selesai tampil PODIUM PER TIM: 3 pemberi gift terbanyak Tim NAIK dan 3 Tim TURUN (koin dihitung di tim yang didorong).',
    'Sisa dorongan dan jam MENGUASAI saat MENANG / KALAH lanjut ke ronde berikutnya: tidak ada gift yang hilang.',
    `Di dalam Roblox penonton tampil dengan avatar Roblox-nya (komentar "${gratis.kataIkut[0] ?? 'ikut'} @<username Roblox>") atau "Penonton N". Nama & foto TikTok hanya di overlay.`,
  ];
}
