// What is seen and heard when a pusher reaches the car.
import { tingkatAksi } from '../../../shared/tanjakan/aksi';
import { JENIS_LIKE } from '../../../shared/tanjakan/tabel';
import { ADEGAN_25, guncangKamera, PERAN_25, RENDER_25 } from '../../kanvas';
import type { RuangInti } from '../../tipe';
import type { Host25 } from '../klasik/host';
import { acakRentang, type Partikel25 } from '../klasik/partikel';
import type { AktorGambar } from '../klasik/pendorong/aktor';
import { aliasPendorong, kaitPendorong25 } from '../klasik/pendorong/jenis';

/**
 * Looked up by level: 2 and 3 give "BRAK!", 4 and 5 "BRUAK!". A level past the end falls back to
 * "BRAK!" in `serukan`.
 */
const KATA_BENTURAN: readonly string[] = ['', '', 'BRAK!', 'BRAK!', 'BRUAK!', 'BRUAK!'];
/** Game seconds between two slow motions. */
const JEDA_LAMBAT = 4;

const PERCIK_PERISAI = { v: 0.4, laju: 4, umur: 0.4, ukuran: 6, warna: '#7FD8FF', grav: 6 };
const DEBU = { v: 0.4, z: 0.1, sebar: 0.6, laju: 2.2, umur: 0.9, ukuran: 12, warna: '#CDAE84', a: 0.5, grav: -0.2 };
const PERCIK = { v: 0.3, laju: 5, umur: 0.45, ukuran: 7, warna: '#FFD27A', grav: 14 };
const TANDAN = { k: 0.42, umur: 1.2, ukuran: 10, grav: 12 };
const NOT = { k: 0.45, du: -0.5, dv: -0.6, umur: 1.3, ukuran: 10, grav: -0.3 };

type Kontak = { u: number; z: number };

/**
 * The load is shared by all that happens here: `tumbuk` adds to it, `redam` turns it into a
 * damping factor, and `reda` has to be called with the time passed, or the effects would stay
 * damped.
 */
export function buatTumbukan(G: RuangInti, host: Host25, partikel?: Partikel25 | null) {
  /** Grows with every hit, so that a burst of them is played down. */
  let beban = 0;
  // Far enough back that the first slow motion passes the pause check even at game time 0.
  let lambatT = -99;

  // The limits themselves still belong to the milder step: a load of 4 gives 1, and one of 8 gives
  // 0.6.
  const redam = () => (beban > 8 ? 0.3 : beban > 4 ? 0.6 : 1);

  function titikKontak(a: AktorGambar): Kontak {
    // A kind's own hook comes first, then planes and likes, which have no slot in the row.
    const khusus = kaitPendorong25.kontak?.(a, host);
    if (khusus) return khusus;
    const maju = a.tim === 'bantuan';
    if (aliasPendorong(a.kind) === 'jetKawan') return { u: host.depanU(), z: 1 };
    if (JENIS_LIKE.has(a.kind)) return { u: maju ? host.belakangU() + 0.6 : host.depanU(), z: 0.8 };
    const { slotU, slotIdx = 0 } = a;
    // A pusher further out hits the one before it, not the car. Rear pushers show this by their
    // index; front ones by standing over 1 m from the bumper, which the 0.89 m of a shield does
    // not reach.
    if (slotU !== undefined && (slotIdx > 0 || (!maju && slotU > host.depanU() + 1))) return { u: slotU, z: 0.6 };
    return { u: maju ? host.belakangU() : host.depanU(), z: 0.6 };
  }

  /** The palm-fruit truck loses some of its load, and the bus sounds its horn. */
  function lemparMuatan(kolam: Partikel25, alias: string, u: number) {
    // The alias is tested in the loop's condition, so other kinds throw nothing. The damping gives
    // 5, 3 or 2 bunches.
    for (let i = 0; alias === 'trukLawan' && i < Math.round(5 * redam()); i++) {
      const tandan = kolam.pancarDi('sprite', TANDAN, u + 1.5, acakRentang(0.4, 1.4), 2.6);
      tandan.id = i % 2 ? 'properti.tbs-1' : 'properti.tbs-2';
      tandan.du = acakRentang(1, 3);
      tandan.dz = acakRentang(2, 4);
    }
    for (let i = 0; alias === 'buldoserKawan' && i < Math.round(4 * redam()); i++) {
      const not = kolam.pancarDi('sprite', NOT, u - 6, 0, 3.4);
      not.id = i % 2 ? 'properti.not-1' : 'properti.not-2';
      // Each note rises faster than the one before, which spreads them out.
      not.dz = 1.6 + 0.3 * i;
    }
  }

  function serukan(a: AktorGambar, tingkat: number, { u, z }: Kontak) {
    const { W, H, proj } = RENDER_25;
    const { x, y } = proj.keLayar(u, 0, z + 1.6);
    const kata = (tingkat >= 5 && PERAN_25[a.kind]?.komik) || KATA_BENTURAN[tingkat] || 'BRAK!';
    // The HUD takes shares of the picture, not pixels. At level 5 the size is 1.4.
    G.hud.pop?.(kata, x / W, y / H - 0.04, 0.75 + 0.13 * tingkat, a.tim);
  }

  /** `kuat` is 1 for an arrival, and less for one that merges. */
  function tumbuk(a: AktorGambar, kuat: number) {
    const penuh = kuat >= 1;
    // Added before `redam` is read, so a hit counts for itself: the fifth arrival at once brings
    // the load to 5 and is damped to 0.6.
    beban += penuh ? 1 : 0.4;
    const kontak = titikKontak(a);
    // The shield leaves nothing but sparks: no sound, shake or word. The hit still adds to the
    // load.
    if (G.perisai && a.tim === 'musuh') {
      partikel?.sembur('percik', Math.round(10 * redam()), { ...PERCIK_PERISAI, ...kontak });
      return;
    }
    const { kind } = a;
    const tingkat = tingkatAksi(kind);
    const daya = kuat * redam();
    // A merge sounds one level lower, but not below 1; level 0 is silent.
    if (tingkat > 0) G.suara?.bunyi('benturan', { T: penuh ? tingkat : Math.max(1, tingkat - 1), kind });
    // A full, undamped hit of level 5 gives 0.58.
    guncangKamera(Math.min(0.9, (0.08 + 0.1 * tingkat) * daya));
    partikel?.sembur('debu', Math.round((6 + 4 * tingkat) * daya), { ...DEBU, u: kontak.u });
    if (tingkat >= 2) partikel?.sembur('percik', Math.round((4 + 5 * tingkat) * daya), { ...PERCIK, ...kontak });
    if (penuh && partikel) lemparMuatan(partikel, aliasPendorong(kind), kontak.u);
    // Words and slow motion are for arrivals outside a burst, that is, at a load of 4 or less.
    if (!penuh || redam() < 1) return;
    // A cinema has its own "WAR!" there, and the metres.
    if (tingkat >= 2 && !ADEGAN_25.adaSinema) serukan(a, tingkat, kontak);
    if (tingkat < 5 || !G.gerakLambat || G.t - lambatT <= JEDA_LAMBAT) return;
    lambatT = G.t;
    G.gerakLambat(0.35, 0.4);
  }

  return {
    tumbuk,
    redam,
    reda(dt: number) {
      // One full hit wears off in 0.3 s, so a burst of five is forgotten after 1.5 s.
      beban = Math.max(0, beban - dt / 0.3);
    },
  };
}
