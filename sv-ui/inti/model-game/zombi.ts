/*
 * Gives the zombie game its definition and the texts for gift distances and share limits. A gift's
 * price fixes its action: the coins are split into tiers, and each tier number selects a kind from
 * the team's list. Notes that depend on the streamer's rules are functions of the document, while
 * the note on locked actions is built once from the price table.
 */
import { ambilMilik, bulatkan, keRekam } from '../../../sv-game/shared/bersih/saring';
import type { Tim } from '../../../sv-game/shared/tim';
import {
  AKSI_ZOMBI,
  FOLLOW_ZOMBI,
  JUDUL_ZOMBI,
  KIND_TINGKAT_ZOMBI,
  KOIN_TINGKAT_ZOMBI,
  LIKE_ZOMBI,
} from '../../../sv-game/shared/zombi/aksi';
import { SHARE_MAKS_ZOMBI } from '../../../sv-game/shared/zombi/aturan';
import { meterGiftZombi, meterKoinZombi, pecahKoinZombi, teksAksiZombi } from '../../../sv-game/shared/zombi/meter';
import {
  aturanEventZombi,
  bersihkanSetelanZombi,
  type SetelanZombi,
  setelanBawaanZombi,
} from '../../../sv-game/shared/zombi/setelan';
import { angkaAman, formatAngka } from '../dasar/angka';
import { dasarDefinisi } from './dasar-definisi';
import type { DefinisiGame } from './tipe';

type AturanMeter = { readonly mKoin?: number } | null;

/**
 * Rounded to one decimal and written with a decimal comma. The distance is not proportional:
 * without a rate 7 coins give 22 m and 0 coins still 3 m, while a rate of 2 makes 7 coins 14 m.
 */
export const teksMeterZombi = (aturan: AturanMeter, tim: Tim, koin: number): string =>
  `${tim} ${bulatkan(meterGiftZombi(aturan, koin), 1).toLocaleString('id-ID')} m`;

/**
 * The pause is mentioned only when it is above zero: 30 gives `Jeda 30 dtk · maks`, otherwise the
 * text starts with `Maks`.
 */
function ketShare({ aturan }: { aturan: object }): string {
  const jeda = angkaAman(keRekam(aturan).shareJeda);
  return `${jeda > 0 ? `Jeda ${jeda} dtk · maks` : 'Maks'} ${SHARE_MAKS_ZOMBI}× per penonton tiap live`;
}

const TERATAS = KOIN_TINGKAT_ZOMBI.length;
/**
 * Relies on the prices rising from tier to tier, so that the last one belongs to the top tier.
 */
const KOIN_TERATAS = KOIN_TINGKAT_ZOMBI[TERATAS - 1];

export const DEFINISI_ZOMBI: DefinisiGame<SetelanZombi> = {
  ...dasarDefinisi({
    id: 'zombi',
    awalan: 'zb',
    AKSI: AKSI_ZOMBI,
    AKSI_TIM: KIND_TINGKAT_ZOMBI,
    kit: aturanEventZombi,
    sub: {
      maju: 'Bersama host: dorong zombi ke Pintu Dapur sampai jebol',
      mundur: 'Tahan zombi kembali ke MULAI sampai pingsan',
    },
  }),
  nama: JUDUL_ZOMBI,
  clean: bersihkanSetelanZombi,
  setelanBawaan: setelanBawaanZombi,
  latar: ['tegak', 'datar'],
  // True under any rules: edits to single gift rows would not count.
  lewatPapan: () => true,
  efekAksi: (kind, n) => teksAksiZombi(kind, n),
  kendali:
    'Zombi berlari sendiri: A / ← dan D / → geser, Spasi / W / ↑ lompat (atau tombol di layar). Jalan otomatis saat Anda diam bisa diatur atau dimatikan di Aturan main.',
  // Describes the team's like action with no count given.
  ketLike: (tim) => teksAksiZombi(LIKE_ZOMBI[tim]),
  // Goes by the price of the action without looking at the streamer's rate; a kind that is unknown
  // or has no price counts as 0 coins.
  meter: (kind) => meterKoinZombi(ambilMilik(AKSI_ZOMBI, kind)?.koin ?? 0),
  gratisTetap: {
    follow: {
      kind: FOLLOW_ZOMBI,
      // Read when the note is shown, because the streamer can switch between once per viewer and
      // each follow.
      ket: ({ aturan }) => (keRekam(aturan).followSekali ? 'Sekali per penonton tiap live' : 'Tiap follow'),
    },
    share: { kind: LIKE_ZOMBI, ket: ketShare },
  },
  kolomKunci: true,
  ketKunci: `Aksi gift di kolom tim terkunci sesuai harga gift, tidak bisa dipilih: gift 1 koin menjalankan aksi tingkat 1, gift ${formatAngka(KOIN_TERATAS)} koin aksi tingkat ${TERATAS}. Harga di antara tingkat dipecah dari tingkat terbesar, mis. gift ${formatAngka(KOIN_TERATAS + 1)} koin = aksi tingkat ${TERATAS} + aksi tingkat 1. Semua koin gift tetap terpakai.`,
  // Splits from the largest tier down: 45 coins become tiers 5, 3 and 2. Tiers count from 1, hence
  // the `- 1` for the list of kinds; `n` says how often a tier is used.
  pecahKolom: (koin, tim) =>
    pecahKoinZombi(koin).map(({ tingkat, n }) => ({ kind: KIND_TINGKAT_ZOMBI[tim][tingkat - 1], n })),
  tanggaTetap: true,
  donasiKode: false,
  panduanGift: false,
  kartuGabung: false,
  catatanTim:
    'Penonton yang belum punya tim lalu mengirim gift lain, like, follow, atau share otomatis masuk tim yang pemainnya lebih sedikit (seri: Tim Kebun). Host menyetir zombi bersama Tim Lapar. Tim pemain berlaku sepanjang live.',
};
