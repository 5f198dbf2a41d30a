import type { Sisi } from '../../../shared/tangga/sisi';
import type { Arus } from '../../inti/arus';
import { TANPA_NAMA } from '../../inti/keadaan-awal';
import { keadaanTangga as S } from '../../keadaan';
import { keadaanMelayang as M } from '../keadaan';

// The stones remember which side, and whose gift, moved the host across them.

const TANDA_BATU_MAKS = 4000;
const [KETUK_MAKS, JEJAK_MAKS] = [300, 80];
/** Of the stones that one tick crosses, so many are marked, and so many knocked. */
const [TANDA_PER_TICK, KETUK_PER_TICK] = [400, 30];
/** In a hop, a move of up to so many steps a tick is the host's own. */
const GESER_LOMPAT = 0.2;

type Pendorong = Pick<Arus, 'id' | 'nama' | 'av'>;

/** Forgets the marks and trails of an earlier round. */
export function mulaiRondeTanda() {
  M.tandaM.clear();
  M.jejakM.length = 0;
  M.rondeTandaM = S.ronde;
}

function ketuk(n: number) {
  M.goyangM.delete(n);
  M.goyangM.set(n, S.now);
  if (M.goyangM.size <= KETUK_MAKS) return;
  for (const terlama of [...M.goyangM.keys()].slice(0, KETUK_MAKS / 2)) M.goyangM.delete(terlama);
}

function catatJejak({ id, nama, av }: Pendorong, sisi: Sisi, pertama: number, terakhir: number) {
  let jejak = M.jejakM.find((satu) => satu.id === id);
  if (!jejak) {
    jejak = { id, nama: nama || TANPA_NAMA, av: av ?? '', sisi, n0: pertama, n1: terakhir, jumlah: 0 };
    if (M.jejakM.push(jejak) > JEJAK_MAKS) M.jejakM.shift();
  }
  jejak.n1 = sisi === 'naik' ? Math.max(jejak.n1, terakhir) : Math.min(jejak.n1, terakhir);
  // Stones, not this tick's move: a slow flow crosses one in few of its ticks, and would count next to nothing.
  jejak.jumlah += Math.abs(terakhir - pertama) + 1;
}

/** Marks and knocks the stones between two positions, and adds them to the flow's trail. */
export function tandaiBatu(dari: number, ke: number, arus: Pendorong | null) {
  if (M.rondeTandaM !== S.ronde) mulaiRondeTanda();
  const naik = ke > dari;
  const sisi = naik ? 'naik' : 'turun';
  const arah = naik ? 1 : -1;
  const pertama = naik ? Math.floor(dari) + 1 : Math.ceil(dari) - 1;
  const terakhir = naik ? Math.floor(ke) : Math.ceil(ke);
  const dilalui = (terakhir - pertama) * arah + 1;
  if (dilalui <= 0) return;
  for (let i = 0; i < Math.min(dilalui, TANDA_PER_TICK); i++) {
    const n = pertama + i * arah;
    if (n === 0) continue;
    if (M.tandaM.size < TANDA_BATU_MAKS) M.tandaM.set(n, sisi);
    if (i < KETUK_PER_TICK) ketuk(n);
  }
  if (arus) catatJejak(arus, sisi, pertama, terakhir);
}

function arusTercepat(sisi: Sisi): Arus | null {
  let tercepat: Arus | null = null;
  for (const arus of S.arus) if (arus.sisi === sisi && (!tercepat || arus.laju > tercepat.laju)) tercepat = arus;
  return tercepat;
}

/** After the core's tick, given position and round before it: what gifts moved is marked, the host's own hops are not. */
export function tandaiGeseran(dari: number, ronde: number) {
  // A new round puts him back on step 1 while flows still run, and none of them carried him there.
  if (S.ronde !== ronde) return;
  if (S.pos === dari || S.arus.length === 0 || S.rayakan > 0) return;
  if (S.hop && Math.abs(S.pos - dari) <= GESER_LOMPAT) return;
  tandaiBatu(dari, S.pos, arusTercepat(S.pos > dari ? 'naik' : 'turun'));
}
