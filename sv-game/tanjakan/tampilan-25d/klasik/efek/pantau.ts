// Events for which the core has no hook: they are found by watching its state.
import { DAFTAR_TIM } from '../../../../shared/tim';
import type { StatusPortal } from '../../../kanvas/seni/dunia';
import { uPortal } from '../dunia';
import type { KonteksMomen } from '../konteks';
import type { OpsiPartikel } from '../partikel';
import type { AktorGambar } from '../pendorong/aktor';

const ASAP_MOGOK: OpsiPartikel = { du: 0.3, dz: 1.1, umur: 1.3, ukuran: 12, ukuran1: 34, warna: '#8C8C90', a: 0.4 };
const MAKS_BERASAP = 4;
const SERPIH = ['portal.barrier-penyok', 'portal.kerucut-jatuh'];

/**
 * Compares the state with what it saw in the frame before, so perbarui must run in every frame for
 * a change to be noticed when it happens.
 */
export function buatPantau(k: KonteksMomen, acak: () => number, saatSapi: () => void) {
  const { G, S, inti, partikel, bunyi } = k;
  // Weak, so that a pusher that has left the queue is not kept in memory.
  const disapa = new WeakSet<AktorGambar>();
  const pemimpin = { maju: '', mundur: '' };
  let hp: number | null = null;
  let portal: StatusPortal | null = null;
  let juara = 0;
  // Seconds until each may happen again.
  let lenguhT = 0;
  let asapT = 0;
  let tembokT = 0;
  let papanT = 0;

  function pendorong(dt: number) {
    const semua: readonly AktorGambar[] = inti.antre.aktor;
    lenguhT -= dt;
    asapT -= dt;
    // Up to four puffs every 0.35 s. The count goes down only for stalled cars, as it is the last
    // test in the condition below.
    let jatahAsap = asapT <= 0 ? MAKS_BERASAP : 0;
    if (jatahAsap) asapT = 0.35;
    for (const a of semua) {
      if (a.kind === 'mobil' && !a.selesai && a.u25 !== undefined && jatahAsap-- > 0) {
        partikel?.pancarDi('asap', ASAP_MOGOK, a.u25 + 0.7, 0.2, 1.5);
      }
      if (a.kind !== 'sapi' || a.fase === 'datang' || disapa.has(a)) continue;
      // Marked before the lock is tested: a cow that comes during another's moo stays silent for
      // good, so a herd moos once.
      disapa.add(a);
      if (lenguhT > 0) continue;
      lenguhT = 0.8;
      saatSapi();
    }
  }

  function retak() {
    bunyi('tnRetak');
    k.guncang?.(0.35);
    for (let i = 0; i < 5; i++) {
      const gerak = { v: 4 * acak() - 2, du: -2 - 2 * acak(), dz: 3 + 2 * acak() };
      partikel?.pancar('sprite', {
        ...gerak,
        id: SERPIH[i % 2],
        k: 0.35,
        u: uPortal - 0.6,
        z: 0.6,
        umur: 1.1,
        ukuran: 10,
        grav: 12,
      });
    }
  }

  function tembok(dt: number) {
    const status = k.dunia.portalStatus();
    tembokT -= dt;
    // Sounds come only in the main phase, but the memory below is renewed in every phase, so
    // damage from outside it is not reported late. The 1e-6 ignores rounding errors.
    if (S.fase === 'main') {
      if (hp !== null && S.hp < hp - 1e-6 && G.car?.ditembok && tembokT <= 0) {
        tembokT = 0.6;
        bunyi('tnTembok', { kuat: 0.8 });
      }
      if (portal === 'utuh' && status === 'retak') retak();
    }
    hp = S.hp;
    portal = status;
  }

  function papan(dt: number) {
    papanT -= dt;
    if (papanT > 0) return;
    papanT = 0.5;
    const keadaan = inti.papan.keadaan();
    for (const tim of DAFTAR_TIM) {
      const nama = keadaan[tim][0]?.nama ?? '';
      // An overtaking needs an old and a new name. After an empty board the next leader is silent
      // again.
      if (nama && pemimpin[tim] && nama !== pemimpin[tim] && S.fase === 'main') bunyi('tnSalip', { kuat: 0.85 });
      pemimpin[tim] = nama;
    }
  }

  return {
    perbarui(dt: number) {
      pendorong(dt);
      tembok(dt);
      papan(dt);
      if (G.juara > juara) bunyi('tnJuara');
      // Taken over even when it falls, so a counter that starts again can sound at its next rise.
      juara = G.juara;
    },
    lupakanTembok() {
      hp = portal = null;
    },
  };
}
