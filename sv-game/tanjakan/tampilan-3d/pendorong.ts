/*
 * Gives each pusher a pooled 3D model and moves it through its life of arriving, pushing and
 * leaving. The hooks in `kait` mark the stages: `muncul` lends a model and fresh state, `gerak`
 * and `gerakPergi` place it step by step, and `lepas` hands the model back. The list of actors
 * belongs to the queue and is only read here; the place that an actor heads for comes from its
 * slot. Name tags are worked out apart from the movement, from where the models stand.
 */
import { jepit } from '../../runtime/tiga-d/kit';
import type { Partikel } from '../../runtime/tiga-d/partikel';
import { acakAntara, acakSekitar } from '../../shared/acak';
import { AKSI_TANJAKAN, LAMA_PERGI } from '../../shared/tanjakan/tabel';
import type { AktorPendorong, AntrePendorong, Golongan, KaitPendorong, LabelOrang } from '../tipe';
import { buatKolamMesh } from './kolam-mesh';
import { type Aktor3d, buatSlot } from './pendorong/aktor';
import { buatBarisan } from './pendorong/barisan';
import { buatBenturan } from './pendorong/benturan';
import { buatLuarLayar, type LuarLayar } from './pendorong/luar-layar';
import { buatPancaran } from './pendorong/pancaran';
import { jenisDasar, PENDORONG_3D } from './pendorong/tabel';
import { keLayar, lajuMobil, type Ruang3d } from './ruang';

export type { Aktor3d } from './pendorong/aktor';
export { jenisDasar, PENDORONG_3D } from './pendorong/tabel';

const JEDA_KONTAK = 0.12;
/** Senders that a name tag lists, and that all of them list together: a crowd of names would hide who pushes. */
const BARIS_LABEL = 5;
const BARIS_SEMUA = 10;
const LAMA_SUSUT = 0.45;
/** Every other name tag stands this much higher than its neighbours, m. */
const NAIK_SELANG = 1;

/**
 * One record serves all the sparks: `pecahkan` sets place, speed and life before each `emit`, the
 * rest stays.
 */
const asmara: Partikel = { c0: [2.6, 0.6, 1.2], c1: [1.6, 0.2, 0.7], s0: 0.7, s1: 0.15, drag: 1.6, grav: 3 };

export interface AktorPendorong3d {
  kait: KaitPendorong;
  /** Prepares the model of one more kind; false when all are ready. */
  panaskanSatu(): boolean;
  /** The name tags of this frame. */
  label(): void;
  luarLayar: LuarLayar;
  /** The pushers of a team that push right now; the list is reused. */
  barisan(tim: Golongan): readonly Aktor3d[];
  /** How much bursts shrink under many impacts, 0.3 to 1. */
  redam(): number;
}

/**
 * The share is capped at 1, so a long step lands on the target and not beyond it: at rate 16, 0.1
 * s would give 1.6.
 */
const dekati = (nilai: number, tujuan: number, bagian: number) => nilai + (tujuan - nilai) * Math.min(1, bagian);

/** Draws the vehicles that arrive, push the car and leave. */
export function buatAktorPendorong3d(G: Ruang3d, antre: AntrePendorong): AktorPendorong3d {
  // Every actor of the queue has gone through `muncul`.
  const semua = antre.aktor as readonly Aktor3d[];
  const kolam = new Map(Object.entries(PENDORONG_3D).map(([kind, { buat }]) => [kind, buatKolamMesh(G, buat)]));
  const belumPanas = [...kolam.values()];
  const susun = buatBarisan(G, semua);
  const pancarkan = buatPancaran(G);
  const benturan = buatBenturan(G);
  const daftar: Record<Golongan, Aktor3d[]> = { bantuan: [], musuh: [] };
  const kartu = new WeakMap<AktorPendorong, LabelOrang>();
  const bernama: Aktor3d[] = [];

  function pasang({ m, s, hadap, ang = 0 }: Aktor3d, x: number, y: number, guling = 0, balik = false) {
    // The models face left as built. Half a turn about y also mirrors the slope, hence the other
    // sign of `ang`.
    const keKanan = (hadap === 1) !== balik;
    m.position.set(x, y, 0);
    m.rotation.set(guling, keKanan ? Math.PI : 0, keKanan ? -ang : ang);
    m.scale.setScalar(s);
  }

  function gerak(a: Aktor3d, dt: number) {
    const { track } = G;
    if (!track) return;
    const { slot, d, fase } = a;
    let { tx: x, ty: y, tAng: ang } = slot;
    let guling = 0;
    if (fase === 'datang') {
      // Runs from 0 to 1 over the arrival; without a delay it is 1 at once, which avoids a
      // division by zero.
      const p = a.tunda > 0 ? jepit(a.t / a.tunda, 0, 1) : 1;
      const q = 1 - p;
      x -= a.hadap * q * d.D;
      if (d.datang === 'darat') {
        // It drives up on the road as it is there, and joins the train at the end.
        const bagian = p ** 3;
        // The cube holds it to the road for long: halfway through the arrival it has made 1/8 of
        // the change to its place in the train.
        const jalan = track.h(x);
        y = jalan + (y - jalan) * bagian;
        const miring = Math.atan(track.dh(x));
        ang = miring + (ang - miring) * bagian;
      } else if (d.datang === 'udara') {
        // 22 m up at the start, 5.5 m halfway, 0 on arrival.
        y += 22 * q * q;
        guling = 0.45 * q;
      } else y += 2.5 * Math.sin(Math.PI * p) + 1.5 * q;
    }
    // The first step has no angle yet and takes the target as it is, so nothing swings in from 0.
    a.ang = dekati(a.ang ?? ang, ang, 16 * dt);
    pasang(a, x, y, guling);
    pancarkan(a, dt);
    if (fase !== 'dorong') return;
    // Starts at 0, so the first contact shows at once and the next ones at least 0.12 s apart.
    a.kontakT -= dt;
    if (a.kontakT > 0) return;
    a.kontakT = JEDA_KONTAK;
    benturan.gesek(a);
  }

  function ledakkan(a: Aktor3d) {
    const { ujungX, ujungY } = a.slot;
    const daya = Math.min(2.5, 1.1 * a.s);
    G.fx.explode(ujungX, ujungY + 0.6, 0.6, daya, a.hadap, { debris: G.debuHex });
    if (benturan.kenaPerisai(a)) G.model.shieldHit();
    G.rig.shake(Math.min(1, 0.35 + 0.2 * daya));
    G.rend.pulseBloom(Math.min(1.4, 0.6 + 0.3 * daya));
    G.rig.punch(1.1, 1, G.t);
  }

  function pecahkan({ m }: Aktor3d) {
    for (let i = 0; i < 26; i++) {
      asmara.x = m.position.x;
      asmara.y = m.position.y + 1.2;
      asmara.z = 0.5;
      asmara.vx = lajuMobil(G) + acakSekitar(6);
      asmara.vy = acakAntara(-2, 6);
      asmara.vz = acakSekitar(3);
      asmara.life = acakAntara(0.4, 0.8);
      G.fx.fire.emit(asmara);
    }
  }

  function gerakPergi(a: Aktor3d, dt: number) {
    const { track } = G;
    if (!track) return;
    const terbang = a.d.pergi === 'terbang';
    const lama = a.pt ?? 0;
    a.pv = terbang ? Math.min(28, a.pv + 30 * dt) : Math.min(10, a.pv + 14 * dt);
    // A car that moves the same way must not run it over.
    const laju = lajuMobil(G);
    // With hadap 1, the car at -5 and an own speed of 10 this gives -15 m/s; with the car at +5 it
    // is -10.
    const x = a.m.position.x + ((laju * a.hadap < 0 ? laju : 0) - a.hadap * a.pv) * dt;
    // It shrinks over the last 0.45 s but never to 0, as a scale of 0 leaves a matrix without an
    // inverse.
    const sisa = jepit((LAMA_PERGI - lama) / LAMA_SUSUT, 0.001, 1);
    if (terbang) {
      a.pvy = Math.min(14, a.pvy + 18 * dt);
      a.ang = dekati(a.ang ?? 0, 0, 3 * dt);
      pasang(a, x, a.m.position.y + a.pvy * dt, -0.45 * Math.min(1, 2 * lama));
    } else {
      a.ang = Math.atan(track.dh(x));
      pasang(a, x, track.h(x), 0, a.d.pergi === 'balik');
    }
    // Comes after `pasang`, which sets the full size again.
    a.m.scale.setScalar(a.s * sisa);
    pancarkan(a, dt, terbang);
  }

  const kait: KaitPendorong = {
    muncul(a) {
      // The `!` below holds only while `PENDORONG_3D` has a model for each basic kind; the test
      // beside this checks the kinds of `GAYA_PERGI`.
      const jenis = jenisDasar(a.kind);
      const baru: Partial<Aktor3d> = {
        d: PENDORONG_3D[jenis],
        slot: buatSlot(),
        s: 1,
        m: kolam.get(jenis)!.ambil(),
        ang: undefined,
        putar: 0,
        kontakT: 0,
        acc: {},
        ramai: false,
        pv: 0,
        pvy: 0,
      };
      Object.assign(a, baru);
    },
    susun(dt) {
      benturan.reda(dt);
      susun(dt);
    },
    gerak,
    tiba(a: Aktor3d, kuat) {
      benturan.bentur(a, kuat);
      if (a.d.datang === 'udara') G.rend.pulseBloom(0.5);
    },
    tambah: benturan.bentur,
    pergi(a: Aktor3d) {
      if (a.d.pergi === 'ledak') ledakkan(a);
      else if (a.d.pergi === 'pecah') pecahkan(a);
    },
    gerakPergi,
    lepas(a: Aktor3d) {
      // Same key as in `muncul`, so the model returns to the pool it came from.
      kolam.get(jenisDasar(a.kind))!.kembalikan(a.m);
    },
    bersihkan: () => G.hud.orangSelesai?.(),
  };

  /** What the tag of a pusher says; it is put together anew when more units have come. */
  function kartuOrang(a: Aktor3d, maks: number): LabelOrang {
    let isi = kartu.get(a);
    const banyak = Math.min(maks, a.siapa.size);
    // The position is not compared: `label` writes it into the kept tag each time.
    if (isi?.n === a.n && isi.baris.length === banyak) return isi;
    const pengirim = [...a.siapa].slice(-banyak);
    isi = {
      x: 0,
      y: 0,
      tim: a.tim,
      baris: pengirim.map(([nama, { n, av }]) => ({ nama, av, n })),
      lain: a.siapa.size - banyak,
      aksi: AKSI_TANJAKAN[a.kind]?.nama ?? '',
      n: a.n,
    };
    kartu.set(a, isi);
    return isi;
  }

  function titikLabel({ m, d, s, slot }: Aktor3d) {
    const atap = m.position.y + d.tinggi * s + 0.2 + NAIK_SELANG * (slot.idx % 2);
    return keLayar(G.camera, m.position.x, atap, 1.5);
  }

  function barisan(tim: Golongan) {
    // A second call for the same team overwrites the list that the first one gave out.
    const hasil = daftar[tim];
    hasil.length = 0;
    for (const a of semua) if (a.tim === tim && a.fase === 'dorong' && !a.selesai) hasil.push(a);
    return hasil;
  }

  return {
    kait,
    panaskanSatu() {
      // One pool with work left per call; pools with nothing to do are passed over in the same
      // call.
      while (belumPanas.length > 0) if (belumPanas.shift()?.panaskan()) return true;
      return false;
    },
    label() {
      // A result covers the screen, but not the tags.
      if (G.S.fase === 'hasil') return;
      bernama.length = 0;
      let baris = 0;
      // The first pass counts the rows of all visible tags and marks the space of their pushers,
      // since the row limit depends on the whole crowd.
      for (const a of semua) {
        if (a.fase !== 'dorong' || a.selesai || !titikLabel(a).terlihat) continue;
        const { ujungX, ujungY, ekorX, ekorY } = a.slot;
        const atap = Math.max(ujungY, ekorY) + a.d.tinggi * a.s;
        G.bebas.tambah(Math.min(ujungX, ekorX), Math.min(ujungY, ekorY), Math.max(ujungX, ekorX), atap);
        baris += Math.min(BARIS_LABEL, a.siapa.size);
        bernama.push(a);
      }
      // Three pushers with 5 senders each want 15 rows and get 3 each. At least 1 must remain:
      // `slice(-0)` in `kartuOrang` would list everyone.
      const maks = baris > BARIS_SEMUA ? Math.max(1, Math.floor(BARIS_SEMUA / bernama.length)) : BARIS_LABEL;
      for (const a of bernama) {
        const isi = kartuOrang(a, maks);
        ({ x: isi.x, y: isi.y } = titikLabel(a));
        G.hud.orang?.(a.urut, isi);
      }
    },
    luarLayar: buatLuarLayar(semua, G.camera),
    barisan,
    redam: benturan.redam,
  };
}
