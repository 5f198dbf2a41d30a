/*
 * Shows the page on which the streamer sets what gifts and free triggers do in the ladder game.
 * The settings decide between two layouts: the classic one with fixed gift tiers, or the floating
 * one with an editable gift panel, free-trigger card and donation values. The frame with title and
 * subtitle is shared. Explanatory texts are computed from the current rules, so they change along
 * with the settings.
 */
import { KOIN_TINGKAT_TANGGA, type SetelanTangga, tanggaDariKoin } from '../../../../sv-game/shared/tangga';
import { formatAngka, formatDesimal } from '../../../inti/dasar/angka';
import { KartuGratisTim } from '../../aturan/gratis-tim';
import { KartuNilaiDonasi } from '../../donasi/nilai';
import { BingkaiAksi, IsiAksiKlasik } from '../../klasik';
import type { RupaGiftLain } from '../../klasik/gift-lain';
import type { PropsGameRute } from '../../rute/halaman';
import { pakaiSetelanGame } from '../../toko';
import { TANGGA } from '../game';
import { detikGiftTangga, JEDA_SINEMA, lajuEfektif } from '../tingkat';
import { UjiGiftTangga } from '../uji';
import { pakaiVersiTangga } from '../versi';
import { KartuGratisTangga } from './gratis';
import { PapanMelayang } from './papan';

const SUB_MELAYANG =
  'Tangga gift 10 tingkat untuk Tim NAIK dan Tim TURUN. Kekuatan like, follow & share diatur di Aturan main. Berlaku langsung, juga saat live.';
const SUB_KLASIK =
  'Apa yang terjadi di menara saat penonton kirim gift, donasi, like, follow, atau share. Setiap gift langsung jalan. Berlaku langsung, juga saat live.';
/**
 * The coin amounts for the table of other gifts. They are separate from `KOIN_TINGKAT_TANGGA`,
 * which supplies the durations listed in the text.
 */
const KOIN_TABEL_TANGGA = [1, 5, 10, 30, 99, 100, 199, 299, 1000];

/**
 * Fills the explanation of how long a gift pushes, using the streamer's own maximum speed and
 * cinematic setting.
 */
function giftLain({ lajuMaks, sinematik }: SetelanTangga['aturan']): RupaGiftLain {
  // Binds the maximum speed once, so the listed seconds, the combo example and the function handed
  // on agree with each other.
  const detikKoin = (koin: number) => detikGiftTangga(koin, lajuMaks);
  const detik = KOIN_TINGKAT_TANGGA.map((koin) => formatDesimal(detikKoin(koin)));
  // The combo example multiplies because queued pushes run one after another: if a 99-coin gift
  // took 2 seconds, five would take 10. The cinematic pause is mentioned only when that setting is
  // 'penuh'.
  return {
    detikKoin,
    akhirTeks: ` yang mengalir ${detik.join(' / ')} detik, makin mahal makin untung per koin.`,
    kataLama: 'mengalir',
    akhirTertinggi: sinematik === 'penuh' ? `, setelah sinematik ±${formatDesimal(JEDA_SINEMA)} dtk` : '',
    namaSatuan: 'tangga',
    koinTabel: KOIN_TABEL_TANGGA,
    catatanCombo: `Combo dihitung per gift: 5× gift 99 koin = 5 dorongan +${formatAngka(tanggaDariKoin(99))} yang antre dan mengalir berurutan (paling lama ${formatDesimal(5 * detikKoin(99))} dtk). Gift di atas 100 koin mengalir lebih lama sebanding tangganya, paling cepat ${lajuEfektif(lajuMaks)} tangga/detik (Aturan main › Laju maksimum).`,
  };
}

/**
 * Needs loaded settings, as it reads the rules right away; the page renders it only once they
 * exist.
 */
const Klasik = ({ d, bagian }: { d: SetelanTangga; bagian: string | undefined }) => (
  <IsiAksiKlasik
    game={TANGGA}
    d={d}
    bagian={bagian}
    cara={{
      maju: `Gift di kolom NAIK mendorong host ke atas. Di tangga ${formatAngka(d.aturan.puncak)} hitung mundur ${d.aturan.hitung}: habis = MENANG.`,
      mundur: 'Gift di kolom TURUN menarik host ke bawah, menjebol Tembok 1, zona minus, lalu Tembok 2 = KALAH.',
    }}
    tambahan={{ gift: ' (gift beruntun untuk aksi yang sama antre)', utama: ' (paling atas di panel gift)' }}
    giftLain={giftLain(d.aturan)}
    teksGratis="Like, follow & share menjalankan aksi yang dipilih untuk tim penonton, tanpa koin. Komentar kata tim = gabung tim."
    gratis={<KartuGratisTangga d={d} />}
    coba={<UjiGiftTangga d={d} />}
  />
);

export function HalamanAksiGameTangga({ game, route }: PropsGameRute) {
  const { data, simpan } = pakaiSetelanGame('tangga');
  // Called before any check on `data`, because hooks must run in the same order on each render.
  const melayang = pakaiVersiTangga(data);
  // The frame shows even without `data`; the body waits for it. After that exactly one of the two
  // layouts is rendered, and `route.sub` tells it which section was asked for.
  return (
    <BingkaiAksi game={TANGGA} nama={game.name} sub={melayang ? SUB_MELAYANG : SUB_KLASIK}>
      {data && !melayang && <Klasik d={data} bagian={route.sub} />}
      {data && melayang && (
        <>
          <PapanMelayang d={data} simpan={simpan} />
          <KartuGratisTim id="tangga" bagian={route.sub} />
          <KartuNilaiDonasi id="tangga" bagian={route.sub} />
        </>
      )}
    </BingkaiAksi>
  );
}
