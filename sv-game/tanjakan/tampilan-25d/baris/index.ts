// The pushers: they run up, stand in their rows, push and leave.
import { campur } from '../../../runtime/kanvas/easing';
import { jepit } from '../../../shared/bersih/saring';
import { JARAK_DATANG, JARAK_DATANG_BAWAAN, JARAK_PESAWAT, TINGGI_UDARA } from '../../../shared/tanjakan/pendorong-25d';
import { JENIS_LIKE } from '../../../shared/tanjakan/tabel';
import { ADEGAN_25, RENDER_25 } from '../../kanvas';
import type { KaitPendorong, KonteksInti } from '../../tipe';
import type { Host25 } from '../klasik/host';
import { acakRentang, type Partikel25 } from '../klasik/partikel';
import { buatGambarPendorong } from '../klasik/pendorong';
import type { AktorGambar } from '../klasik/pendorong/aktor';
import { aliasPendorong, jenisBaris, kaitPendorong25 } from '../klasik/pendorong/jenis';
import { buatKepergian, JARI_RODA } from './pergi';
import { buatPenyusun } from './susun';
import { buatTumbukan } from './tumbukan';

const DEBU_KONTAK = { dz: 0.6, umur: 0.7, ukuran: 9, warna: '#C9A57A', a: 0.45 };
const CIPRATAN = { v: 0, z: 1.2, laju: 3, umur: 0.8, ukuran: 7, warna: '#9C7A4E', grav: 12 };
const TINGGI_DATANG = 15;

export type Pendorong25 = ReturnType<typeof buatPendorong25>;

/**
 * The share of the run-up that is done: at `t` 0.5 of a `tunda` of 2 it is 0.25. Outside the
 * arrival, or with no delay, it is 1, so the formulas below end at their goal.
 */
const kemajuan = ({ fase, t, tunda }: AktorGambar) => (fase === 'datang' && tunda > 0 ? jepit(t / tunda, 0, 1) : 1);
const ancang = ({ kind }: AktorGambar) => JARAK_DATANG[kind] ?? JARAK_DATANG_BAWAAN;

export function buatPendorong25(inti: KonteksInti, host: Host25, partikel?: Partikel25 | null) {
  const { G } = inti;
  // Fetched once, so the queue has to change this array in place; a new array would not be seen
  // here.
  const semua: readonly AktorGambar[] = inti.antre.aktor;
  const susun = buatPenyusun(inti, host);
  const tumbukan = buatTumbukan(G, host, partikel);
  const { pergi, gerakPergi, perbaruiHantu } = buatKepergian(host, partikel);
  // Points that are kept and refilled by `titikTemu`, so that a frame makes no new objects once
  // the list has reached its greatest length.
  const simpananTemu: { u: number; maju: boolean }[] = [];
  const temu: typeof simpananTemu = [];

  /** Eases to so many metres from the host. A restored pusher, which was never placed, is there at once. */
  function ikuti(a: AktorGambar, jarak: number, laju: number, dt: number) {
    // The distance is kept relative to the host, so the car's own movement causes no lag. Straight
    // after an arrival `rel` is still unset and is taken from the last position, which avoids a
    // jump.
    const dari = a.rel ?? (a.u25 === undefined ? jarak : a.u25 - host.u());
    // The exponential makes the easing independent of the frame rate: at `laju` 7 and 1/60 s,
    // about 11% of the gap closes.
    a.rel = campur(dari, jarak, 1 - Math.exp(-laju * dt));
    return host.u() + a.rel;
  }

  function terbang(a: AktorGambar, dt: number) {
    // Fast at first, then slowing: halfway through the time, `e` is already 0.75. After the
    // arrival it stays 1, which leaves just the sway in the height.
    const e = 1 - (1 - kemajuan(a)) ** 2;
    a.z25 = campur(TINGGI_DATANG, TINGGI_UDARA + 0.25 * Math.sin(1.8 * RENDER_25.waktu + a.urut), e);
    a.u25 = a.fase === 'datang' ? host.u() + campur(-ancang(a), JARAK_PESAWAT, e) : ikuti(a, JARAK_PESAWAT, 5, dt);
  }

  function melayang(a: AktorGambar, dt: number) {
    a.k25 = kemajuan(a);
    a.z25 = 0;
    a.u25 = host.u();
    a.bob = (a.bob ?? 0) + dt;
  }

  function melaju(a: AktorGambar, dt: number) {
    const tujuan = a.slotU ?? (a.tim === 'bantuan' ? host.belakangU() : host.depanU());
    const datang = a.fase === 'datang';
    // The run-up shrinks to nothing at the slot: with half the time gone, 0.5 ** 1.35 leaves about
    // 39% of it. `hadap` puts the start behind the pusher, whichever way it faces.
    const u = datang ? tujuan - a.hadap * ancang(a) * (1 - kemajuan(a)) ** 1.35 : ikuti(a, tujuan - host.u(), 7, dt);
    // Distance over radius gives the angle. It needs the old `u25`, so it comes before the new one
    // is stored; a pusher without one does not turn its wheels.
    a.putarRoda = (a.putarRoda ?? 0) + (u - (a.u25 ?? u)) / JARI_RODA;
    a.u25 = u;
    if (datang) return;
    a.kontakT = (a.kontakT ?? 0) - dt;
    if (a.kontakT > 0) return;
    // Set again before the checks below, so a muted puff is skipped and not made up for later.
    a.kontakT = 0.28;
    // With the present steps of `redam`, this mutes the dust at its lowest value, 0.3.
    if (!partikel || tumbukan.redam() <= 0.5) return;
    partikel.pancarDi('debu', DEBU_KONTAK, u + 0.1 * a.hadap, acakRentang(0.6, 1.2), 0.1).du = -1.2 * a.hadap;
  }

  const kait = {
    muncul(a: AktorGambar) {
      // Unset fields mean "never placed" to the functions above. A leftover `u25` or `rel` would
      // make the pusher slide in from its old place and spin its wheels over the jump.
      a.u25 = a.s25 = a.slotU = a.slotIdx = a.rel = undefined;
      a.z25 = a.k25 = a.bob = a.putarRoda = a.pv = 0;
      a.kontakT = 0.1;
      a.alfa = 1;
      a.tf25 = null;
    },
    susun(dt: number) {
      // The load wears off here, once per call for the whole row; in `gerak` it would wear off
      // once per pusher.
      tumbukan.reda(dt);
      susun(dt);
    },
    gerak(a: AktorGambar, dt: number) {
      // The order decides: a plane or a like never reaches the plugged-in hook, and `melaju` runs
      // when that hook does not claim the pusher.
      if (aliasPendorong(a.kind) === 'jetKawan') terbang(a, dt);
      else if (JENIS_LIKE.has(a.kind)) melayang(a, dt);
      else if (!kaitPendorong25.gerak?.(a, dt, host)) melaju(a, dt);
    },
    tiba(a: AktorGambar, kuat: number) {
      tumbukan.tumbuk(a, kuat);
      if (aliasPendorong(a.kind) === 'jet') partikel?.sembur('tetes', 12, { ...CIPRATAN, u: host.depanU() + 0.5 });
    },
    tambah: tumbukan.tumbuk,
    pergi,
    gerakPergi,
    bersihkan() {
      ADEGAN_25.hantu.length = 0;
      G.hud.orangSelesai?.();
    },
  } satisfies KaitPendorong;

  /** The core places the pushers before the camera moves the shown car; at speed they would trail it by metres. */
  function ikutHost(jarak: number) {
    for (const a of semua) {
      // Leaving pushers stay behind on the road. `rel` needs no shift, as it is measured from the
      // host.
      if (a.fase === 'pergi' || a.u25 === undefined) continue;
      a.u25 += jarak;
      a.putarRoda = (a.putarRoda ?? 0) + jarak / JARI_RODA;
      if (a.slotU !== undefined) a.slotU += jarak;
    }
  }

  function sudahTemu(u: number, maju: boolean) {
    // Equal to the centimetre counts as the same point: 3.141 and 3.143 both round to 314. Merged
    // pushers share a slot and so give one point.
    for (const satu of temu) if (satu.maju === maju && Math.round(100 * satu.u) === Math.round(100 * u)) return true;
    return false;
  }

  /** Where the pushing vehicles touch what is before them. The list is written anew by the next call. */
  function titikTemu(): readonly { u: number; maju: boolean }[] {
    temu.length = 0;
    for (const { fase, kind, slotU, tim } of semua) {
      const maju = tim === 'bantuan';
      if (fase !== 'dorong' || slotU === undefined || !jenisBaris(kind) || sudahTemu(slotU, maju)) continue;
      simpananTemu[temu.length] ??= { u: 0, maju };
      const titik = simpananTemu[temu.length];
      titik.u = slotU;
      titik.maju = maju;
      temu.push(titik);
    }
    return temu;
  }

  return { ...buatGambarPendorong(inti, host), kait, ikutHost, perbaruiHantu, titikTemu };
}
