// The sounds and the flying things with which a round ends.
import { buatAcak } from '../../../shared/acak';
import type { DataHasil } from '../../tipe';
import { uPortal } from '../klasik/dunia';
import type { KonteksMomen } from '../klasik/konteks';

const WARNA_KONFETI = ['#E2463A', '#FFD23F', '#36B35A', '#3A7BD5', '#FFFFFF'];
const PUING = ['portal.kerucut-jatuh', 'portal.barrier-roboh', 'portal.kerucut-tegak', 'portal.barrier-penyok'];
const KONFETI = { umur: 2.2, ukuran: 9, grav: 5, drag: 0.8 };
const DEBU = { z: 0.3, sebar: 2.5, laju: 4, umur: 1.3, ukuran: 18, warna: '#B9A27E', a: 0.6, grav: -0.3 };
const TERLEMPAR = { k: 0.36, z: 0.5, umur: 1.5, ukuran: 10, grav: 11 };

export function buatAkhirRonde({ host, partikel, bunyi, guncang, kilat }: KonteksMomen) {
  const acak = buatAcak(97);
  // With `acak` between 0 and 1 this spreads evenly around zero: a width of 6 gives -3 to 3.
  const sekitar = (lebar: number) => (acak() - 0.5) * lebar;
  // Cues that still have to sound, with the seconds left until then.
  const tertunda: { sisa: number; isyarat: string }[] = [];
  let beruntun = 0;

  function menang() {
    bunyi('tnMenang');
    tertunda.push({ sisa: 0.55, isyarat: 'tnSorak' });
    // The count goes up before it is compared, so the second win in a row is the first to get the
    // extra cue, 2.4 s after the end.
    if (++beruntun >= 2) tertunda.push({ sisa: 2.4, isyarat: 'tnBeruntun' });
    kilat?.(0.3, '#FFF6C8');
    for (let i = 0; i < 60; i++) {
      const tempat = { u: host.u() + sekitar(6), v: sekitar(4), z: 4 + 3 * acak() };
      const laju = { du: sekitar(6), dv: sekitar(4), dz: 2 + 4 * acak() };
      // Sixty pieces over five colours make twelve of each.
      partikel?.pancar('konfeti', { ...KONFETI, ...tempat, ...laju, warna: WARNA_KONFETI[i % WARNA_KONFETI.length] });
    }
  }

  /** A portal that still stands, as when the time at the start ran out, stays whole. */
  function kalah(jebol: boolean) {
    const u = uPortal - 0.8;
    // Any loss ends the streak, even one in which the portal stands.
    beruntun = 0;
    tertunda.push({ sisa: 1.1, isyarat: 'tnKalah' });
    guncang?.(0.9);
    kilat?.(0.35, '#FFD0C8');
    // Sound, shaking and flash belong to every loss; only dust and debris need a broken portal.
    if (!jebol) return;
    partikel?.sembur('debu', 30, { ...DEBU, u });
    for (let i = 0; i < 9; i++) {
      const tempat = { u: u + sekitar(2), v: sekitar(6) };
      const laju = { du: -1 - 4 * acak(), dv: sekitar(3), dz: 4 + 4 * acak() };
      // Nine pieces share four pictures in turn, so the first picture flies three times and the
      // others twice.
      partikel?.pancar('sprite', { ...TERLEMPAR, ...tempat, ...laju, id: PUING[i % PUING.length] });
    }
  }

  return {
    // Any result other than `menang` counts as a loss. Without a reason the portal is taken as
    // broken, since only `zonaStart` spares it.
    hasil: (hasil: string, { alasan }: Pick<DataHasil, 'alasan'> = {}) =>
      hasil === 'menang' ? menang() : kalah(alasan !== 'zonaStart'),
    perbarui(dt: number) {
      // It runs backwards because a cue that is due is cut out of the list, and the indexes still
      // to come must not shift. Two cues due in the same step sound with the later entry first.
      for (let i = tertunda.length - 1; i >= 0; i--) {
        tertunda[i].sisa -= dt;
        if (tertunda[i].sisa <= 0) bunyi(tertunda.splice(i, 1)[0].isyarat);
      }
    },
    /** The streak of wins goes on. */
    reset() {
      // Cues of the round before must not sound in the next one.
      tertunda.length = 0;
    },
  };
}
