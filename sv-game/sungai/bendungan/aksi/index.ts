/*
 * Turns gifts into scenes played by a fixed stock of actors. `mulai` hands an entry to an actor of
 * its kind and starts it unless it already runs; `update` moves the clocks of the running actors,
 * lets their scenes pose themselves and answers the shake; `label` projects the points those
 * scenes have set. The scenes reach the world through one stage object, `P`, which also tells them
 * whether the wall is broken. `jebol` and `pulihkan` switch that state, and `pulihkan` also stops
 * the running actors.
 */
import { type Camera, type Object3D, Vector3 } from 'three';
import type { EntriBusGift } from '../../../runtime/bus-gift';
import type { PresetGambar } from '../../../runtime/tiga-d/penggambar';
import { acakAntara } from '../../../shared/acak';
import { fmtAngka } from '../../../shared/angka';
import { EFEK_BENDUNGAN, type KindBendungan } from '../../../shared/bendungan';
import type { MesinSuara } from '../../../shared/suara/mesin';
import { pasangGrup } from '../../bersama/dunia/alat';
import type { LabelAksi } from '../../bersama/hud/label';
import { sebutPemberi } from '../../bersama/pemberi';
import type { DuniaBendungan } from '../dunia';
import { muatSlot, paskan } from '../dunia/model';
import { UMUR_TITIK } from '../dunia/titik';
import { buatAcakBendungan } from '../tetapan';
import { badai, hujan, hujanDeras, ombak, tsunami } from './banjir';
import { type Pemeran, serahkan } from './giliran';
import { heli, kapalSedot, karung, pompa, tukang } from './jaga';
import type { Lakon, NamaModel, Panggung, PembuatLakon, Saat } from './lakon';
import { buatMainan, buatTanggul, buatTumpukanBeton } from './perabot';

/**
 * `satisfies` keeps the exact keys, so a kind added here without a limit below fails to compile.
 */
const LAKON = { karung, tukang, pompa, heli, kapalSedot, hujan, hujanDeras, ombak, badai, tsunami } satisfies Partial<
  Record<KindBendungan, PembuatLakon>
>;
type KindLakon = keyof typeof LAKON;

/**
 * How many scenes of a kind can run at once. While all three of `karung` run, the next entry joins
 * the one started last.
 */
const BATAS_AKTOR_BENDUNGAN: Record<KindLakon, number> = {
  ...{ karung: 3, tukang: 2, pompa: 1, heli: 2, kapalSedot: 1 },
  ...{ hujan: 3, hujanDeras: 2, ombak: 2, badai: 1, tsunami: 1 },
};

/** Where the broken wall stands again, and where an actor on it has room. */
const CELAH = { sampai: 5.5, tepi: 7 };

export interface LabelAksiBendungan extends LabelAksi {
  nama: string;
  n: number;
  kind: KindBendungan;
}

interface AktorAksi extends Pemeran {
  lakon: Lakon;
  grup: Object3D;
  titik: Vector3;
  label: LabelAksiBendungan;
}

function muatPemeran(dunia: DuniaBendungan): Record<NamaModel, Promise<Object3D | null>> {
  const muat = async (slot: string, ukuran: number, putar = 0) => {
    const model = await muatSlot(slot);
    return model && paskan(model, ukuran, 'sisi', putar);
  };
  return {
    heli: muat('heli', 11, Math.PI),
    truk: muat('truk-pompa', 7, -Math.PI / 2),
    kapalIkan: muat('kapal-ikan', 13),
    kapalSedot: muat('kapal-sedot', 26, -Math.PI / 2),
    bebek: muat('bebek', 0.75),
    berang: dunia.siap.then(() => dunia.berangBaru()),
  };
}

/** The scenes that gifts set off. They are pure show, and all built beforehand: a gift only starts one. */
export function buatAktorAksiBendungan(dunia: DuniaBendungan, q: PresetGambar, suara?: MesinSuara | null) {
  const akar = pasangGrup(dunia.dunia);
  const model = muatPemeran(dunia);
  const kolam = Math.max(800, Math.round(4000 * q.partikel));
  const percik = dunia.awanTitik(kolam, '#EAF6FF', 0.28, 0.75);
  const beton = buatTumpukanBeton(akar);
  const { ac } = buatAcakBendungan(101);
  let guncang = 0;
  let nomor = 0;
  let runtuh = false;

  const P: Panggung = {
    dunia,
    ac,
    bunyi: (nama, opsi) => suara?.bunyi(nama, opsi),
    sembur(x, y, z, n, angkat, jari, maju) {
      // One burst takes at most a third of the pool: of 800 points, a call for 600 gets 267.
      for (let i = Math.min(n, kolam / 3); i > 0; i--) {
        const a = acakAntara(0, 2 * Math.PI);
        const d = acakAntara(0, jari);
        const dx = d * Math.cos(a);
        percik.lepas(
          x + dx,
          y,
          z + 0.5 * d * Math.sin(a),
          1.4 * dx,
          acakAntara(3, 10) * angkat,
          maju * acakAntara(0.5, 1.5) * angkat,
          UMUR_TITIK,
        );
      }
    },
    guncang(kuat) {
      guncang = Math.max(guncang, kuat);
    },
    async pakai(nama, induk, lalu) {
      const salinan = (await model[nama])?.clone();
      if (!salinan) return;
      // Runs before the copy has a parent, so a world position read in `lalu` does not yet include
      // that of `induk`.
      lalu?.(salinan);
      induk.add(salinan);
    },
    // A getter, because the scenes keep `P` from the start and must see the present value.
    get runtuh() {
      return runtuh;
    },
    // With the wall broken, 3 becomes 7 and -2 becomes -7; 0 counts as right, since its sign would
    // put it in the middle of the gap.
    diTembok: (x) => (runtuh && Math.abs(x) < CELAH.sampai ? Math.sign(x || 1) * CELAH.tepi : x),
    taruhBeton(x) {
      if (P.diTembok(x) === x) beton.taruh(x, ac(-0.2, 0.2));
    },
  };
  const tanggul = buatTanggul(P, akar);
  const mainan = buatMainan(P, akar);

  function buatAktor(kind: KindLakon): AktorAksi {
    const grup = Object.assign(pasangGrup(akar), { visible: false });
    const titik = new Vector3();
    const label = { kind, tim: EFEK_BENDUNGAN[kind].g, nama: '', teks: '', n: 0, x: 0, y: 0 };
    const kosong = { jalan: false, t: 0, n: 0, nama: '', per: new Map() };
    // The scene moves `titik`, and `label` reads the same vector, so it must be changed in place.
    return { ...kosong, grup, titik, label, lakon: LAKON[kind](P, grup, titik) };
  }

  const regu = new Map<string, AktorAksi[]>();
  for (const kind of Object.keys(LAKON) as KindLakon[]) {
    regu.set(
      kind,
      Array.from({ length: BATAS_AKTOR_BENDUNGAN[kind] }, () => buatAktor(kind)),
    );
  }
  const semua = [...regu.values()].flat();
  // One record refilled for each running actor; a scene must not keep it beyond its `update`.
  const saat: Saat = { lalu: 0, t: 0, dt: 0, ketuk: 0 };
  const daftarLabel: LabelAksiBendungan[] = [];
  const layar = new Vector3();

  function mulai(entri: EntriBusGift) {
    const pilihan = regu.get(entri.kind);
    if (!pilihan) return;
    const aktor = serahkan(pilihan, entri);
    const { n } = aktor;
    const nama = sebutPemberi(aktor);
    Object.assign(aktor.label, { nama, n, teks: n > 1 ? `${nama} ×${fmtAngka(n)}` : nama });
    // An entry that joins a running scene changes its label but does not restart it; the scene
    // keeps the `n` it was started with.
    if (aktor.jalan) return;
    aktor.jalan = true;
    aktor.lakon.mulai(++nomor, n);
  }

  /** Answers the strongest shake of this frame. */
  function update(dt: number, jam: number): number {
    // Scenes have to report a shake from their `update`: one reported between frames is cleared
    // here.
    guncang = 0;
    saat.dt = dt;
    // Needs `jam` with `dt` already added. At 2.02 s after a step of 0.05 s this is 121 - 118 = 3.
    saat.ketuk = Math.floor(60 * jam) - Math.floor(60 * (jam - dt));
    percik.step(dt);
    for (const aktor of semua) {
      if (!aktor.jalan) continue;
      saat.lalu = aktor.t;
      aktor.t += dt;
      saat.t = aktor.t;
      aktor.lakon.update(saat);
      // Shown after the first pose is set, so the pose of the last run does not flash up. The
      // final update may get a `t` beyond `dur`.
      aktor.grup.visible = aktor.jalan = aktor.t < aktor.lakon.dur;
    }
    mainan.update(jam);
    tanggul.update(dt, saat.ketuk);
    return guncang;
  }

  /** The list and its records are used again in the next frame. */
  function label(camera: Camera): readonly LabelAksiBendungan[] {
    daftarLabel.length = 0;
    for (const aktor of semua) {
      if (!aktor.jalan) continue;
      const { x, y, z } = layar.copy(aktor.titik).project(camera);
      // Points behind the camera also come out with z above 1. The margin of 0.1 lets a label
      // slide past the edge before it goes.
      if (z > 1 || Math.abs(x) > 1.1 || Math.abs(y) > 1.1) continue;
      aktor.label.x = (x + 1) / 2;
      aktor.label.y = (1 - y) / 2;
      daftarLabel.push(aktor.label);
    }
    return daftarLabel;
  }

  return {
    ...{ mulai, update, label, adu: tanggul.atur, siap: Promise.all(Object.values(model)) },
    jebol() {
      // The blocks stand on the stretch of crest that breaks away.
      beton.kosongkan();
      mainan.grup.visible = runtuh = true;
    },
    pulihkan() {
      for (const aktor of semua) aktor.grup.visible = aktor.jalan = false;
      beton.kosongkan();
      mainan.grup.visible = runtuh = false;
    },
  };
}
