/*
 * Draws the section on viewers and teams, with the strength of likes, follows, shares and coins
 * put into metres. Gift examples take the same path as a live gift: the coins are split over the
 * board's prices and the metres of the parts are added up. The cards and the list of explanations
 * both read the one document passed in, so their numbers change together when a rule or a price
 * changes.
 */
import {
  KOIN_TINGKAT_ZOMBI,
  meterGiftZombi,
  meterKoinZombi,
  pecahKoinZombi,
  RENTANG_ATURAN_ZOMBI,
  type SetelanZombi,
  SHARE_MAKS_ZOMBI,
} from '../../../sv-game/shared/zombi';
import { formatAngka, formatDesimal } from '../../inti/dasar/angka';
import {
  type ButirPenjelasan,
  butirGratis,
  butirPindahTim,
  butirPodium,
  ikatAturan,
  KisiKartuTim,
  PenjelasanTim,
  teksContohKoin,
} from '../aturan';
import { BagianKartu } from '../kartu';

/**
 * The keys are the team values used in the settings, while the names are what viewers see: maju is
 * shown as LAPAR and mundur as KEBUN. Renaming a team touches only nama here, but the sentences
 * below spell out Tim Lapar and Tim Kebun themselves.
 */
const RUPA_TIM_ZOMBI = {
  maju: { nama: 'LAPAR', warna: '#f06a1c', tokoh: '#ffad4a', teks: '#ffb27a' },
  mundur: { nama: 'KEBUN', warna: '#2f8a2a', tokoh: '#7fd05a', teks: '#a6e27a' },
};

const meter = (m: number) => `${formatDesimal(m)} m`;
/**
 * Pushes count as separate gifts of one coin, so the metres of a single coin are multiplied by n.
 * If one coin gave 3 m, 4 pushes would read as 12 m. Asking for the metres of an n-coin gift could
 * give another figure, because the curve is not the same at every tier.
 */
const dorongan = (n: number) => `${formatAngka(n)} dorongan = ${meter(n * meterKoinZombi(1))}`;

/** Metres of a gift, split over the board's tiers as in a live. */
const meterGift = ({ aturan, papan }: SetelanZombi, koin: number): number =>
  pecahKoinZombi(koin, papan.koin).reduce((m, bagian) => m + bagian.n * meterGiftZombi(aturan, bagian.koin), 0);

function teksPenjelasanZombi(dokumen: SetelanZombi): ButirPenjelasan[] {
  const { mKoin } = dokumen.aturan;
  // Metres per coin at each tier's price, used only for the range of the built-in curve. A tier of
  // 10 coins that moves 25 m would count as 2.5. The lowest and highest of these are shown,
  // whichever tiers they belong to.
  const perKoin = KOIN_TINGKAT_ZOMBI.map((koin) => meterKoinZombi(koin) / koin);
  // An mKoin above 0 means a straight line, where each coin is worth that many metres; 0 means the
  // built-in curve. The text has to make the same choice, or it would show a range that is not in
  // force.
  return [
    butirPindahTim(dokumen.join, 'kubu'),
    butirGratis(dokumen, '1 Kerupuk Gantung', 'momen kamera atau jeda adil'),
    [
      'Kekuatan per koin',
      mKoin > 0
        ? `Lurus: 1 koin = ${meter(mKoin)} dorongan.`
        : `Kurva bawaan tiap tingkat (${formatDesimal(Math.min(...perKoin))} sampai ${meter(Math.max(...perKoin))} per koin).`,
    ],
    butirPodium('Tim Lapar', 'Tim Kebun', 'kubu'),
    ['Sisa dorongan terbawa', 'Dorongan yang belum habis saat ronde selesai lanjut di ronde berikutnya, tidak hilang.'],
  ];
}

export function BagianTimZombi({ dokumen }: { dokumen: SetelanZombi }) {
  // These values feed the sentences under the cards, so the words show the rules as they are now:
  // with followSekali off, for instance, the part about once per viewer is left out.
  const { followDorong, followSekali, shareDorong, shareJeda, mKoin } = dokumen.aturan;
  const { angka } = ikatAturan(dokumen.aturan, 'zombi', RENTANG_ATURAN_ZOMBI);
  // The same angka binder serves the cards and the extra coin field, which adds its own label,
  // unit and step of 0.1 after the bound props. The coin example gets a function instead of a
  // finished text, so teksContohKoin picks the coin amounts while the metres still come from this
  // document's rules and prices.
  return (
    <BagianKartu judul="Penonton, tim & podium">
      <KisiKartuTim
        id="zombi"
        dokumen={dokumen}
        angka={angka}
        tim={RUPA_TIM_ZOMBI}
        sebutan="kubu"
        koin={{ ...angka('mKoin'), label: 'Meter dorongan tiap koin', satuan: 'm / koin', step: 0.1 }}
        teks={{
          like: 'Batas banjir like dihitung per kubu per detik. Tidak pernah memicu momen kamera.',
          follow: `${dorongan(followDorong)} tiap follow${followSekali ? ', sekali per penonton' : ''}.`,
          share: `${dorongan(shareDorong)} tiap share, jeda ${shareJeda} dtk, maks ${SHARE_MAKS_ZOMBI}× per penonton.`,
          koin: teksContohKoin(mKoin, 'kurva bawaan', (koin) => meter(meterGift(dokumen, koin))),
        }}
      />
      <PenjelasanTim butir={teksPenjelasanZombi(dokumen)} />
      <small className="sk-sub">Kata kubu dan gift gabung diatur di Aksi game.</small>
    </BagianKartu>
  );
}
