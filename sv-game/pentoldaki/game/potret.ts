import { buatPeta } from '../../runtime/keadaan/jepit';
import { adalahRekam } from '../../shared/bersih/saring';
import { DAFTAR_TIM, type Tim } from '../../shared/tim';
import { HP_KRITIS } from '../hud';
import type { AnggotaPentoldaki, KeadaanPentoldaki } from '../inti';
import { bidikGerobak } from './kejadian';
import type { PentasPentoldaki } from './tipe';

const ANGGOTA_MAKS = 3000;

/** What the message bridge keeps in a snapshot. */
export interface JembatanPotret {
  keadaan(): object;
  pulih(keadaan: unknown): unknown;
}

export interface PotretPentoldaki {
  v: 1;
  S: KeadaanPentoldaki;
  jembatan: object | null;
}

/** The longest-standing members who carry nothing, as many as the team has too many. */
function kelebihan(S: KeadaanPentoldaki, tim: Tim): Set<AnggotaPentoldaki> {
  const kosong = Object.values(S.anggota[tim]).filter(
    ({ nama, koin, m, skor, koinLive }) => !(koin || m || skor || koinLive || nama === S.raja?.nama),
  );
  return new Set(kosong.sort((a, b) => a.seq - b.seq).slice(0, S.jumlah[tim] - ANGGOTA_MAKS));
}

/** It shares its parts with the running state: write it out at once. */
export function potretData(S: KeadaanPentoldaki, jembatan?: JembatanPotret | null): PotretPentoldaki {
  const anggota = { ...S.anggota };
  const jumlah = { ...S.jumlah };
  for (const tim of DAFTAR_TIM) {
    const dibuang = S.jumlah[tim] > ANGGOTA_MAKS ? kelebihan(S, tim) : null;
    if (!dibuang?.size) continue;
    anggota[tim] = buatPeta();
    for (const satu of Object.values(S.anggota[tim])) if (!dibuang.has(satu)) anggota[tim][satu.nama] = satu;
    jumlah[tim] -= dibuang.size;
  }
  return { v: 1, S: { ...S, anggota, jumlah }, jembatan: jembatan?.keadaan() ?? null };
}

/** The events that began these shows went with the last page. */
function lanjutkanTayangan({ G, S, hud, suara }: PentasPentoldaki) {
  const { sinema, hasil } = S;
  if (S.fase === 'hasil' && hasil) hud.kejadian({ t: 'hasil', hasil }, S, G.tv);
  if (S.fase === 'sinema' && sinema) {
    hud.kejadian({ t: 'sinemaMulai', ...sinema }, S, G.tv);
    if (sinema.duel) hud.kejadian({ t: 'sinemaDuel', ...sinema }, S, G.tv);
    if (sinema.antre) hud.kejadian({ t: 'sinemaAntre', ...sinema.antre }, S, G.tv);
  }
  G.nyebur = S.fase === 'hasil';
  suara?.atur(S.A.suara);
  suara?.tema(S.tema);
  suara?.sinema(S.fase === 'sinema');
  suara?.tegang(!hasil && Math.min(S.hpGerbang / S.hpGerbangMax, S.hpGerobak / S.hpGerobakMax) <= HP_KRITIS);
}

export function pulihkan(pentas: PentasPentoldaki, potret: unknown, jembatan?: JembatanPotret | null): boolean {
  const { G, S, inti, hud } = pentas;
  if (!adalahRekam(potret) || potret.v !== 1 || !inti.dariPotret(potret.S)) return false;
  jembatan?.pulih(potret.jembatan);
  inti.kuras();
  bidikGerobak(pentas);
  lanjutkanTayangan(pentas);
  hud.spanduk(`<b>LANJUT</b><span>Ronde ${Number(S.ronde)}</span>`, G.tv, 2.4, 'ronde');
  return true;
}
