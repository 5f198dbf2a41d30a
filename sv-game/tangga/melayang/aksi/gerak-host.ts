import type { IdMelayang } from '../../../shared/tangga/melayang';
import { ambilSprite } from '../../aset/pemuat';
import { pasangPose } from '../../host/rig/bingkai';
import { segarkanTitikHost } from '../../host/rig/letak';
import { idPose } from '../../host/rig/ukuran';
import { keadaanTangga as S } from '../../keadaan';
import { keadaanMelayang } from '../keadaan';
import { LAMA_SAMBAR } from './gantung';
import { DATANG_BECAK, DATANG_KERETA, DATANG_PINISI } from './kendaraan';
import type { AksiTampil } from './lacak';
import type { Kedatangan } from './panggung';
import { KERBAU_MENDARAT } from './usil';

// What the leading action does to the host, on top of his own motion and pose of this tick.

/** His own states that an action may take over, as it may the strain of a duel. The others belong to a classic prop. */
// biome-ignore format: a list
const POSE_BOLEH_AKSI: ReadonlySet<string> = new Set([
  'diam', 'jalan', 'jalanSemangat', 'berjuang', 'mundur', 'siaga', 'lompat', 'pusing', 'takut',
]);

const { sin, abs } = Math;
const tegang = () => S.vis.pose === 'tegang';
const berjuang = () => S.vis.pose === 'berjuang';

function angkat(tinggi: number) {
  S.vis.y -= tinggi;
}

function pakaiPose(id: string, sudut = 0, poros: 'badan' | 'tangan' = 'badan', sx = 1, sy = 1) {
  const { hp } = S.vis;
  if (!hp || !ambilSprite(idPose(id))) return;
  hp.lama = null;
  const bingkai = pasangPose(hp.bingkai, id, sudut, poros);
  bingkai.sx = sx;
  bingkai.sy = sy;
}

type GerakAksi = (aksi: AksiTampil, t: number) => void;

/** He sits in a vehicle that rocks so far and so fast. */
const menumpang =
  (jalan: Kedatangan, ayun: number, laju: number): GerakAksi =>
  ({ tiba }, t) => {
    if (tiba < jalan.sampai) return;
    angkat(jalan.angkat + ayun * sin(laju * t));
    if (!tegang()) pakaiPose('diam', 0, 'badan', 0.98, 0.96);
  };

const GERAK_AKSI: Partial<Record<IdMelayang, GerakAksi>> = {
  layanganTarik(_aksi, t) {
    angkat(26 + 16 * abs(sin(Math.PI * S.pos)));
    S.vis.x += 3 * sin(3 * t);
    pakaiPose('dibawa-balon-kosong', 0.08 * sin(2.4 * t), 'tangan');
  },
  elangBondol({ tau }, t) {
    if (tau < LAMA_SAMBAR) return pakaiPose('takut');
    angkat(38 + 4 * sin(5 * t));
    pakaiPose('dibawa-balon-kosong', 0.1 * sin(3.1 * t), 'tangan');
  },
  becakTerbang: menumpang(DATANG_BECAK, 5, 2.2),
  keretaAwan: menumpang(DATANG_KERETA, 3, 1.6),
  pinisiLangit({ tiba }, t) {
    if (tiba < DATANG_PINISI.sampai) return;
    angkat(DATANG_PINISI.angkat + 3 * sin(1.3 * t));
    if (!tegang() && !berjuang()) pakaiPose(S.hitung.aktif ? 'angin' : 'diam');
  },
  jembatanPelangi: () => angkat(keadaanMelayang.pelangiM?.dy ?? 0),
  emberTumpah(_aksi, t) {
    if (!berjuang()) pakaiPose('terpeleset', 0.05 * sin(8 * t));
  },
  perosotanLicin() {
    // At speed the track's direction changes ten times a second; his facing does not.
    if (!berjuang()) pakaiPose('terpeleset', -0.2 * (S.vis.titik?.f ?? S.vis.arah));
  },
  kerbauDuduk({ tau }) {
    if (tau > KERBAU_MENDARAT && !berjuang()) pakaiPose('terjungkal');
  },
  anginPuyuh({ tiba }, t) {
    if (tiba < 0.5) return;
    angkat(18);
    pakaiPose('takut', 0.25 * sin(7 * t));
  },
  guritaAwan({ tiba }, t) {
    if (tiba >= 0.55 && !berjuang()) pakaiPose('takut', 0.06 * sin(3 * t));
  },
  butoIjo({ tiba }, t) {
    if (tiba >= 0.72 && !berjuang()) pakaiPose('takut', 0, 'badan', 1.06, 0.9 + 0.02 * sin(6 * t));
  },
};

export function gerakHostAksi() {
  const { datang, dominan } = keadaanMelayang.aksiM;
  const bebas = S.rayakan <= 0 && !S.menangV.aktif && (POSE_BOLEH_AKSI.has(S.vis.pose) || tegang());
  const aksi = bebas ? (datang ?? dominan) : null;
  keadaanMelayang.hostAksiM = aksi?.km ?? null;
  if (!aksi) return;
  GERAK_AKSI[aksi.km]?.(aksi, S.now);
  segarkanTitikHost();
}
