/*
 * Animates gifts that take effect after a delay, from the moment they start until their mesh is
 * back in its pool. The hooks in kait look up the action's kind in the AKSI table and run its step
 * there: mulai takes a mesh and writes a label, perbarui moves the mesh by the action's own clock,
 * kena shows the hit, and akhir or buang gives the mesh back. The drawing state lives on the
 * action object itself. The particle records and the three vectors are shared by all actions and
 * rewritten before each use.
 */
import { type Object3D, Vector3 } from 'three';
import type { Partikel, Warna3 } from '../../../runtime/tiga-d/partikel';
import { acakAntara, acakSekitar } from '../../../shared/acak';
import { fmtAngka } from '../../../shared/angka';
import { ambilMilik } from '../../../shared/bersih/saring';
import { AKSI_TANJAKAN } from '../../../shared/tanjakan/tabel';
import { BATAS_START } from '../../inti/mobil';
import type { AksiTunda, KaitAktor } from '../../tipe';
import { buatBolaLumpur3d, buatPanah3d, buatTukang3d } from '../benda/efek';
import { buatJeriken3d } from '../benda/jeriken';
import { buatKolamMesh, type KolamMesh } from '../kolam-mesh';
import { WARNA_LUMPUR } from '../pancar';
import type { Ruang3d } from '../ruang';
import type { Badai } from './badai';
import { type LabelDunia, type SlotLabel, WARNA_EFEK } from './label-dunia';

/** A delayed action with what draws it. */
interface Aksi3d extends AksiTunda {
  lbl?: SlotLabel;
  m?: Object3D;
  /** Gives the mesh back to the pool that it came from. */
  pulangkan?(): void;
  /** Where a flight began. */
  x0: number;
  y0: number;
  /** Time to the next blow of the hammer. */
  ketuk: number;
}

const biru: Partikel = { c0: [0.9, 2.2, 4], c1: [0.2, 0.5, 1.6], s0: 0.32, s1: 0.06, drag: 1.2 };
/**
 * Has no colour or life of its own; percikkan fills in both before it emits.
 */
const percik: Partikel = { s0: 0.3, s1: 0.06, drag: 0.8, grav: 9 };
const lumpur: Partikel = { c0: WARNA_LUMPUR, s0: 0.95, s1: 0.5, a: 1, grav: 14 };
const jejak: Partikel = { c0: [0.75, 0.75, 0.78], life: 0.7, s0: 0.25, s1: 0.9, a: 0.45, drag: 1, grav: -0.4 };
const debu: Partikel = { life: 1.3, s0: 1, s1: 3, a: 0.5, drag: 0.5 };
const HIJAU: Warna3 = [0.7, 3, 0.9];
const KUNING: Warna3 = [3, 2.4, 0.5];
const JINGGA: Warna3 = [4, 2.6, 0.9];

const { badai, kuras, tukang } = AKSI_TANJAKAN;
/**
 * How long the worker hammers once the delay is over, before he turns to leave.
 */
const LAMA_KETUK = 2.2;

/**
 * Scratch points that the helpers below write to and return. A result holds only until the next
 * call that uses the same vector, so read x and y out before calling on.
 */
const tengah = new Vector3();
const depan = new Vector3();
const belakang = new Vector3();

const labelAksi = (kind: string, n: number) => `${AKSI_TANJAKAN[kind]?.nama ?? ''} ×${fmtAngka(n)}`;
/**
 * The group decides first, so an action of the group musuh has the hostile colour whatever its
 * kind; a kind that the table lacks falls through to the colour for help.
 */
const warnaAksi = (kind: string) => {
  if (AKSI_TANJAKAN[kind]?.g === 'musuh') return WARNA_EFEK.ganggu;
  return kind === 'nitro' || kind === 'perisai' ? WARNA_EFEK.tenaga : WARNA_EFEK.bantu;
};

/** Draws the gifts that act after a delay: what flies in, what it does, and the label that names it. */
export function buatAksiTunda(G: Ruang3d, label: LabelDunia, langit: Badai) {
  const { fx, model, rig, rend } = G;
  const kolam = {
    jeriken: buatKolamMesh(G, () => buatJeriken3d()),
    tukang: buatKolamMesh(G, buatTukang3d),
    lumpur: buatKolamMesh(G, buatBolaLumpur3d),
    panah: buatKolamMesh(G, buatPanah3d),
  };
  // A queue of pools still to be warmed up; panaskanSatu takes them off one by one.
  const belumPanas: KolamMesh<Object3D>[] = Object.values(kolam);
  // The actions that hold a mesh now, so that bersihkan can find them without being told which are
  // running.
  const terpakai = new Set<Aksi3d>();

  const titikTengah = () => model.world(0, 0.6, 0, tengah);
  const titikDepan = () => model.world(2.3, 0.15, 0, depan);
  const jalan = (x: number) => G.track?.h(x) ?? 0;
  /** Where the start wall stands: one of the ways to win moves it back. */
  const xTembok = () => (G.batasStart ?? BATAS_START) - BATAS_START;

  // Every mesh is taken through here, so that the way back to its pool and the entry in terpakai
  // are set together. Call it once per action: a second call would overwrite pulangkan and lose
  // the first mesh.
  function pakai<T extends Object3D>(a: Aksi3d, dari: KolamMesh<T>, skala: number): T {
    const mesh = dari.ambil();
    mesh.scale.setScalar(skala);
    a.m = mesh;
    a.pulangkan = () => dari.kembalikan(mesh);
    terpakai.add(a);
    return mesh;
  }
  function lepas(a: Aksi3d) {
    // Only once: by the second time somebody else may use the mesh.
    a.pulangkan?.();
    a.m = a.pulangkan = undefined;
    terpakai.delete(a);
  }

  // Keeps the start because the flights are computed afresh from start, target and elapsed share
  // each frame, not by adding up steps. It must follow pakai, or there is no mesh to place.
  function terbangDari(a: Aksi3d, x: number, y: number) {
    a.x0 = x;
    a.y0 = y;
    a.m?.position.set(x, y, 1.2);
  }
  function tulis(a: Aksi3d, x: number, y: number) {
    a.lbl = label.pop(labelAksi(a.kind, a.n), warnaAksi(a.kind), x, y, a.s);
    // Marks the slot as this action's. Slots can pass to another label, and ubah compares the
    // owner before it rewrites the text.
    a.lbl.pemilik = a;
  }
  function tulisBelakang(a: Aksi3d) {
    const { x, y } = titikTengah();
    tulis(a, x - 1, y + 3);
  }
  function tulisDepan(a: Aksi3d, naik: number) {
    const { x, y } = titikDepan();
    tulis(a, x + 8, y + naik);
  }

  function percikkan(titik: Vector3, banyak: number, warna: Warna3, datar: number, naik: number) {
    percik.c0 = percik.c1 = warna;
    for (let i = 0; i < banyak; i++) {
      percik.x = titik.x + acakSekitar(0.3);
      percik.y = titik.y + acakSekitar(0.3);
      percik.z = titik.z + acakAntara(0, 1);
      percik.vx = acakSekitar(datar);
      percik.vy = acakAntara(0.2 * naik, naik);
      percik.vz = acakSekitar(0.5 * datar);
      percik.life = acakAntara(0.4, 0.9);
      fx.sparks.emit(percik);
    }
  }

  function gerakTukang(a: Aksi3d, dt: number) {
    const m = a.m as ReturnType<typeof buatTukang3d> | undefined;
    if (!m) return;
    const sejak = a.t - a.tunda - LAMA_KETUK;
    // Position relative to the wall: he walks from -9 to -2 during the delay, stands at -2 while
    // sejak is negative, then walks back to -10 within 1.2 and stays there. With a delay of 2, he
    // is at -5.5 when t is 1.
    const x = a.t < a.tunda ? -9 + (7 * a.t) / a.tunda : sejak < 0 ? -2 : -2 - (8 * Math.min(1.2, sejak)) / 1.2;
    const tembok = xTembok();
    // The ground height is taken at one fixed point in front of the wall, so he walks on a level
    // line even where the road slopes.
    m.position.set(tembok + x, jalan(tembok - 2), -1.2);
    m.rotation.y = sejak < 0 ? Math.PI / 2 : -Math.PI / 2;
    if (a.t < a.tunda || sejak >= 0) {
      m.jalan(G.t);
      return;
    }
    m.palu(G.t);
    // Counts down only while he hammers. mulai sets it to 0, so the first blow throws sparks at
    // once and later ones follow 0.31 apart.
    a.ketuk -= dt;
    if (a.ketuk > 0) return;
    a.ketuk = 0.31;
    percikkan(tengah.set(tembok - 1.15, jalan(tembok) + acakAntara(0.8, 2.2), -0.8), 10, JINGGA, 3, 4);
  }

  function gerakPanah(a: Aksi3d, dt: number) {
    const { m } = a;
    if (!m) return;
    const { lx, ly, z } = model.tangki;
    const tangki = model.world(lx, ly, z, belakang);
    if (!a.applied) {
      const p = Math.min(1, a.t / a.tunda);
      // Aims at where the tank is in this frame, so the arrow still arrives when the car moves
      // during the flight: at p = 1 the start cancels out and only the tank's position is left.
      m.position.set(a.x0 + (tangki.x - a.x0) * p, a.y0 + (tangki.y - a.y0) * p, 1.6 + (z - 1.6) * p);
      // Its tip looks towards -x.
      m.rotation.z = Math.atan2(a.y0 - tangki.y, a.x0 - tangki.x);
      // The trail starts slightly to the +x side of the arrow, which is behind it, as the tip
      // looks the other way.
      jejak.x = m.position.x + 0.4;
      jejak.y = m.position.y + 0.2;
      jejak.z = m.position.z;
      fx.smoke.emit(jejak);
      return;
    }
    m.position.set(tangki.x + 0.25, tangki.y + 0.05, z + 0.15);
    // At least one spark per frame, however short: 70 * dt gives 7 for a dt of 0.1, but would
    // round to 0 for a dt of 0.005.
    if (a.t < a.tunda + kuras.detik) percikkan(m.position, Math.max(1, Math.round(70 * dt)), KUNING, 2, 4);
  }

  // One entry per kind, holding only the hooks it needs; jalankan passes over a missing kind or
  // hook without a word. An entry that takes a mesh must also release it, in kena if it vanishes
  // on impact or in akhir if it stays on.
  const AKSI: Readonly<Record<string, Partial<Record<keyof KaitAktor, (a: Aksi3d, dt: number) => void>>>> = {
    nitro: {
      mulai: tulisBelakang,
      kena() {
        const { lx, ly, z } = model.knalpot;
        model.world(lx, ly, z, belakang);
        for (let i = 0; i < 40; i++) {
          biru.x = belakang.x;
          biru.y = belakang.y;
          biru.z = z;
          biru.vx = -acakAntara(4, 18);
          biru.vy = acakSekitar(3);
          biru.vz = acakSekitar(2);
          biru.life = acakAntara(0.25, 0.6);
          fx.sparks.emit(biru);
        }
        rend.pulseBloom(0.4);
      },
    },
    bensin: {
      mulai(a) {
        pakai(a, kolam.jeriken, 1.4 * a.s);
        const { x, y } = titikTengah();
        terbangDari(a, x - 9, y + 15);
        tulisBelakang(a);
      },
      perbarui({ m, t, tunda, x0, y0, applied }, dt) {
        if (!m || applied) return;
        const p = Math.min(1, t / tunda);
        const { x, y } = titikTengah();
        m.position.x = x0 + (x - x0) * p;
        // The fall goes with p squared, so it starts slowly, and the sine adds an arc that is 0 at
        // both ends. With the car at rest and a start 15 above its middle, p = 0.5 gives 15 - 3.4
        // + 3 = 14.6, and p = 1 gives 1.4.
        m.position.y = y0 + (y + 1.4 - y0) * p * p + 3 * Math.sin(Math.PI * p);
        m.rotation.x += 5 * dt;
        m.rotation.y += 3 * dt;
        m.rotation.z += 4 * dt;
      },
      kena(a) {
        lepas(a);
        G.suara?.bunyi('naikLv');
        percikkan(titikTengah(), 50, HIJAU, 6, 8);
        // Reads the point that titikTengah wrote one line earlier; percikkan leaves that vector
        // alone.
        fx.ring(tengah.x, tengah.y + 0.6, 1.2, 4, 0.5, 0x8aff7a);
      },
    },
    perisai: {
      mulai: tulisBelakang,
      kena() {
        const { x, y } = titikTengah();
        fx.ring(x, y, 1.2, 7, 0.6, 0x7fd8ff);
        rend.pulseBloom(0.35);
      },
    },
    tukang: {
      mulai(a) {
        pakai(a, kolam.tukang, 1.15);
        a.ketuk = 0;
        // With a dt of 0 this only puts him in his place, so that he isn't drawn where the pooled
        // mesh last stood.
        gerakTukang(a, 0);
      },
      perbarui: gerakTukang,
      kena({ n }) {
        const teks = `+${fmtAngka((tukang.tembok ?? 0) * n)} tembok`;
        const x = xTembok();
        label.pop(teks, WARNA_EFEK.bantu, x + 0.3, jalan(x) + 6, 1.1, 2.2);
      },
      akhir: lepas,
    },
    lumpur: {
      mulai(a) {
        pakai(a, kolam.lumpur, a.s);
        const { x, y } = titikDepan();
        terbangDari(a, x + 14, y + 9);
        tulisDepan(a, 4);
      },
      perbarui({ m, t, tunda, x0, y0, s, applied }, dt) {
        if (!m || applied) return;
        const p = Math.min(1, t / tunda);
        const x = titikTengah().x + 0.5;
        m.position.x = x0 + (x - x0) * p;
        // The target height is the road below the ball itself, not below the car, so it comes down
        // to the ground on a slope too.
        m.position.y = y0 + (jalan(m.position.x) + 0.3 - y0) * p * p + 5 * Math.sin(Math.PI * p);
        m.rotation.x += 4 * dt;
        m.rotation.z += 6 * dt;
        // Flattens the ball as it nears the ground: at the end it is 1.3 times as wide and 0.8
        // times as high.
        m.scale.set(s * (1 + 0.3 * p), s * (1 - 0.2 * p), s);
      },
      kena(a) {
        lepas(a);
        const { x } = titikTengah();
        for (let i = 0; i < 70; i++) {
          lumpur.x = x + acakSekitar(2);
          lumpur.y = jalan(x) + 0.3;
          lumpur.z = acakAntara(-1, 1.6);
          lumpur.vx = acakSekitar(5);
          lumpur.vy = acakAntara(3, 10);
          lumpur.vz = acakSekitar(3);
          lumpur.life = acakAntara(0.5, 1.1);
          fx.dust.emit(lumpur);
        }
        rig.shake(0.12);
      },
    },
    kuras: {
      mulai(a) {
        pakai(a, kolam.panah, 0.5 * a.s);
        const { x, y } = titikDepan();
        terbangDari(a, x + 16, y + 7);
        tulisDepan(a, 4);
      },
      perbarui: gerakPanah,
      kena({ n }) {
        const { lx, ly, z } = model.tangki;
        const { x, y } = model.world(lx, ly, z, belakang);
        G.suara?.bunyi('benturan', { T: 2 });
        percikkan(belakang, 20, KUNING, 5, 6);
        const persen = Math.abs(kuras.bensin ?? 0) * n;
        label.pop(`−${fmtAngka(persen)}% bensin`, WARNA_EFEK.ganggu, x, y + 3, 0.9, 1.6);
      },
      akhir: lepas,
    },
    badai: {
      mulai(a) {
        // Math.max lets a second storm push the time back but never bring it forward: with a delay
        // of 3, one that starts at 10 sets at least 13.5.
        G.badaiDatang = Math.max(G.badaiDatang, G.t + badai.tunda + 0.5);
        tulisDepan(a, 6);
        langit.petir(1.2);
      },
      kena({ s }) {
        rig.shake(0.3 + 0.1 * s);
        langit.petir(1.6);
        const { x, y } = titikDepan();
        debu.c0 = debu.c1 = G.debu;
        for (let i = 0; i < 40; i++) {
          debu.x = x + acakAntara(0, 8);
          debu.y = y + acakAntara(-0.8, 3);
          debu.z = acakSekitar(2.5);
          debu.vx = -acakAntara(14, 28);
          debu.vy = acakSekitar(1.5);
          fx.dust.emit(debu);
        }
      },
    },
  };
  const jalankan =
    (apa: keyof KaitAktor) =>
    (a: AksiTunda, dt = 0) =>
      ambilMilik(AKSI, a.kind)?.[apa]?.(a as Aksi3d, dt);

  const kait: KaitAktor = {
    mulai: jalankan('mulai'),
    perbarui: jalankan('perbarui'),
    kena: jalankan('kena'),
    akhir: jalankan('akhir'),
    ubah(a: Aksi3d) {
      // The label may have gone to another action by now, and its text must not be overwritten.
      if (a.lbl?.pemilik === a) a.lbl.label.set(labelAksi(a.kind, a.n), warnaAksi(a.kind));
    },
    buang: lepas,
  };

  return {
    kait,
    panaskanSatu() {
      // Each pool is asked once. One that reports nothing to do is skipped within the same call,
      // so true means that work was done and false that the queue is empty.
      while (belumPanas.length > 0) if (belumPanas.shift()?.panaskan()) return true;
      return false;
    },
    bersihkan() {
      // lepas deletes from the set during the loop, which a JavaScript Set allows: the remaining
      // entries are still visited.
      for (const a of terpakai) lepas(a);
    },
  };
}
