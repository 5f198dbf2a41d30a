import { tabelKunci } from '../../../shared/bersih/saring';
import type { Arus } from '../../inti/arus';
import { keadaanTangga as S } from '../../keadaan';
import type { KeadaanHost } from './tipe';

/** Steps a second below which neither side counts as leading. */
export const AMBANG_NET = 0.5;

/** What a lane does to him while it leads. */
// biome-ignore format: a line for each side
const POSE_LAJUR: Readonly<Record<string, KeadaanHost>> = tabelKunci<KeadaanHost>({
  naik1: 'balon', naik2: 'pegas', naik3: 'angin', naik4: 'roket', likeNaik: 'jalanSemangat',
  turun1: 'terpeleset', turun2: 'bola', turun3: 'terseret', turun4: 'tergantung', likeTurun: 'mundur',
});

export const KEADAAN_PROPERTI: ReadonlySet<KeadaanHost> = new Set(Object.values(POSE_LAJUR));

/** Steps a second by which the pushes upward outdo those downward. */
export const netDorong = (): number => S.laju.naik - S.laju.turun;

/** The fastest flow of the side that leads. */
export function arusTerkuat(): Arus | null {
  const net = netDorong();
  if (Math.abs(net) < AMBANG_NET) return null;
  const sisi = net > 0 ? 'naik' : 'turun';
  let terkuat: Arus | null = null;
  for (const arus of S.arus) if (arus.sisi === sisi && (!terkuat || arus.laju > terkuat.laju)) terkuat = arus;
  return terkuat;
}

function keadaanHasil(): KeadaanHost | null {
  const fase = S.menangV.aktif ? S.menangV.fase : 'diam';
  if (fase === 'jalan') return 'menangJalan';
  if (fase === 'angkat') return 'menangAngkat';
  if (fase === 'pukul') return 'menangPukul';
  if (fase !== 'diam' && fase !== 'kembali') return 'menang';
  return S.rayakan > 0 ? S.rayakanJenis : null;
}

/** The state that the game asks for now; the first that applies wins. */
export function pilihKeadaan(jungkalSampai: number, terkuat: Arus | null, net: number): KeadaanHost {
  const hasil = keadaanHasil();
  if (hasil) return hasil;
  if (S.now < jungkalSampai) return 'terjungkal';
  if (S.adu.on) return 'tegang';
  if (S.now - S.gesekT < 0.25) return 'takut';
  if (S.hitung.aktif && net > -AMBANG_NET) return 'siaga';
  const melawan = S.berusaha && net < -AMBANG_NET;
  // Nobody walks against the rhinoceros.
  if (terkuat) return melawan && terkuat.akey !== 'turun2' ? 'berjuang' : (POSE_LAJUR[terkuat.akey] ?? 'jalan');
  if (S.hop) return 'lompat';
  if (melawan) return 'berjuang';
  if (S.now < S.pusingSampai) return 'pusing';
  return S.jalan ? 'jalan' : 'diam';
}
