// The sheets of Undakan Langit's cast: the host, and the eight gifts' characters with their props.
import { utuh } from '../../../atlas/bingkai';
import { produkAtlas } from '../../../atlas/produk';
import type { Bingkai, Lembar } from '../../../atlas/tipe';
import type { Tokoh } from './baris';
import { RIG } from './host/rig';
import { semuaPose } from './host/sosok';
import { BADAK } from './pahlawan/badak';
import { KAKEK } from './pahlawan/kakek';
import { MONYET } from './pahlawan/monyet';
import { CAKAR_NAGA, NAGA } from './pahlawan/naga';
import { NINJA } from './pahlawan/ninja';
import { PENYIHIR } from './pahlawan/penyihir';
import { PERI } from './pahlawan/peri';
import { ROBOT } from './pahlawan/robot';
import { BOLA_API, ROKET } from './properti/api';
import { BALON } from './properti/balon';
import { JIMAT_ANGIN, JIMAT_BAYANG } from './properti/jimat';
import { PEGAS } from './properti/pegas';
import { PISANG_DAN_DEBU } from './properti/tanah';

/**
 * `grup` goes into the file paths, the key prefixes and the tags alike, so changing it renames all
 * of a team's pictures.
 */
interface Tim {
  grup: 'naik' | 'turun';
  hadap: 'kanan' | 'kiri';
  tokoh: readonly Tokoh[];
  properti: readonly Bingkai[];
}

/**
 * The order of the characters carries over to the action frames and the cards.
 */
const NAIK: Tim = {
  ...{ grup: 'naik', hadap: 'kanan', tokoh: [PERI, KAKEK, PENYIHIR, ROBOT] },
  properti: [...BALON, ...PEGAS, ...JIMAT_ANGIN, ...ROKET],
};

const TURUN: Tim = {
  ...{ grup: 'turun', hadap: 'kiri', tokoh: [MONYET, BADAK, NINJA, NAGA] },
  properti: [...PISANG_DAN_DEBU, ...JIMAT_BAYANG, ...CAKAR_NAGA, BOLA_API],
};

/**
 * Gives one sheet for each full picture, then one with the actions of the whole team, then one
 * with its props. The props get a longer prefix and tags without `hadap`.
 */
function lembarTim({ grup, hadap, tokoh, properti }: Tim): Lembar[] {
  // This is spread after the result of `utuh`, so its prefix and tags win over any set there.
  const bersama = { awalan: `${grup}.`, ciri: { grup, hadap } };
  // `utuh` is optional on a character; without it the character adds no sheet of its own but still
  // gives its actions and card.
  const pahlawan = tokoh.flatMap((satu) => Object.entries(satu.utuh ?? {}));
  return [
    ...pahlawan.map(([nama, bingkai]) => ({ ...utuh(`img/${grup}/${nama}.webp`, bingkai), ...bersama })),
    { berkas: `img/${grup}/aksi.webp`, ...bersama, bingkai: tokoh.flatMap(({ aksi }) => aksi) },
    {
      ...{ berkas: `img/${grup}/properti.webp`, awalan: `${grup}.properti.`, bingkai: properti },
      ciri: { grup, jenis: 'prop', sub: 'properti' },
    },
  ];
}

/**
 * The cards of both teams share one sheet that has no prefix, so the group is written into the key
 * here. A card's own tags are spread last and may replace `grup` or `hadap`.
 */
const kartuTim = ({ grup, hadap, tokoh }: Tim) =>
  tokoh.map(({ kartu }) => ({ ...kartu, kunci: `${grup}.${kartu.kunci}`, ciri: { grup, hadap, ...kartu.ciri } }));

const CIRI_POSE = { grup: 'host', jenis: 'pose', sub: 'pose', logis: 2 / 3 };
/**
 * Takes over the pose tags, replaces `sub` and `logis`, and adds the facing.
 */
const CIRI_RIG = { ...CIRI_POSE, sub: 'rig', logis: 0.5, hadap: 'kanan' };

/**
 * The two pose sheets carry the same tags, so it is the file and the prefix that tell right from
 * left.
 */
export const PRODUK = produkAtlas({
  folder: 'tangga',
  tabel: 'sv-game/tangga/aset/bingkai-tokoh.buatan.ts',
  lembar: [
    { berkas: 'img/host/pose-kanan.webp', awalan: 'host.pose.', ciri: CIRI_POSE, bingkai: semuaPose(1) },
    { berkas: 'img/host/pose-kiri.webp', awalan: 'host.pose-kiri.', ciri: CIRI_POSE, bingkai: semuaPose(-1) },
    { berkas: 'img/host/rig.webp', awalan: 'host.rig.', ciri: CIRI_RIG, bingkai: RIG },
    ...lembarTim(NAIK),
    ...lembarTim(TURUN),
    { berkas: 'img/ui/kartu.webp', bingkai: [...kartuTim(NAIK), ...kartuTim(TURUN)] },
  ],
});
