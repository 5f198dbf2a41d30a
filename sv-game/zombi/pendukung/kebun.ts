/*
 * Draws a team as figures that stand along both verges, at metres that repeat as the zombie moves
 * on. `isi` writes the names into a fixed set of slots. Each frame `tanam` chooses a slot's metre
 * and moves its clocks, and `gambar` turns the result into a matrix, a ground ring and, for the
 * front ranks, a crown or a pin; only then are the copy counts set. A metre on the road is a
 * negative z in the world.
 */
import { Color, MeshBasicMaterial, Object3D } from 'three';
import { jepit } from '../../shared/bersih/saring';
import { KURVA_ZOMBI, kemajuanKurva } from '../aksi/kurva';
import type { KonteksAksiZombi } from '../aksi/tipe';
import { METER_PAPAN } from '../dunia/tetapan';
import { bahanTepi, buatInstans, deret, geometriCincinTanah, geometriOrangan, WARNA_TIM_ZOMBI } from '../kit';
import { geometriKangkung, geometriSawi, geometriTerong } from './sayur';
import {
  awalSorak,
  type BarisanPendukung,
  kejar,
  LAMA_MUNCUL,
  LAMA_SORAK,
  MAKS_PENDUKUNG_ZOMBI,
  type PanggungPendukung,
  PIN_SETIM,
} from './tipe';

const { sin, abs, PI } = Math;
const { keluar, mantul, bukit } = KURVA_ZOMBI;

/** How far it sways, and how far a cheer stretches and rocks it. */
const KAKU = { goyang: 0.02, regang: 0.04, oleng: 0.06 };
const LENTUR = { goyang: 0.06, regang: 0.15, oleng: 0.25 };

/** The slots take these in turn. */
const JENIS = [
  { geometri: geometriOrangan, tinggi: 1.045, skala: 1.5, ...KAKU },
  { geometri: geometriSawi, tinggi: 0.93, skala: 1.6, ...LENTUR },
  { geometri: geometriTerong, tinggi: 1.15, skala: 1.5, ...LENTUR },
  { geometri: geometriKangkung, tinggi: 1.02, skala: 1.6, ...LENTUR },
] as const;

/** Metres ahead of the zombie: a plant begins to sink, and it is gone. */
const [MULAI_TENGGELAM, LENYAP] = [3.6, 2];
/**
 * A plant whose place lies beyond this metre shrinks away through `lapang`.
 */
const BATAS_RUMAH = 895.5;

/**
 * Everything about a slot's look follows from its number, so a rank looks the same whoever holds
 * it. Slot 6 gets kind 2, copy 1, the positive side and x = 3.7 + 0.15 * 2 / 4 = 3.775. As kinds
 * repeat every four slots and sides every two, kind 0 stands only on the positive side.
 */
function buatSlot(i: number) {
  const jenis = i % JENIS.length;
  const sisi = i % 2 ? -1 : 1;
  const jarakOrangan = i === 0 ? 3.9 : 3.85;
  return {
    i,
    jenis,
    salinan: Math.floor(i / JENIS.length),
    sisi,
    x: sisi * (jenis === 0 ? jarakOrangan : 3.7 + (0.15 * ((37 * i) % 5)) / 4),
    arah: jenis === 0 ? 0.7 : 1.7 * i,
    skala: i === 0 ? 1.85 : JENIS[jenis].skala,
    fase: 2.3 * i,
    nama: '',
    av: '',
    /** Where it was planted; not a number before that. */
    meter: Number.NaN,
    /** Seconds since it was planted, since its cheer began, since its name changed. */
    umur: 0,
    sorak: LAMA_SORAK,
    gantiNama: LAMA_MUNCUL,
    /** Falls to 0 where the kitchen stands. */
    lapang: 1,
  };
}
type Slot = ReturnType<typeof buatSlot>;

/**
 * Moves a place that is too near a board to 1.8 m from it, on the side where it already lies. With
 * a board at 60, 58.5 becomes 58.2 and 60.05 becomes 61.8; a place right on the board goes to the
 * far side.
 */
function hindariPapan(meter: number): number {
  for (const papan of METER_PAPAN) if (abs(meter - papan) < 1.7) return papan + (meter < papan ? -1.8 : 1.8);
  return meter;
}

/** Tim Kebun's supporters: plants that spring up on the verges ahead, sink as the zombie nears, and are planted again. */
export function buatBarisanKebun(
  { scene, S }: Pick<KonteksAksiZombi, 'scene' | 'S'>,
  panggung: PanggungPendukung,
): BarisanPendukung {
  const { terang } = WARNA_TIM_ZOMBI.kebun;
  const bahan = bahanTepi('#ffffff', terang, 0.6, { vertexColors: true, name: 'pendukung' });
  // Twelve slots over four kinds make three copies of each, which `salinan` numbers 0 to 2.
  const sejenis = MAKS_PENDUKUNG_ZOMBI / JENIS.length;
  const tanaman = JENIS.map(({ geometri }) => buatInstans(scene, geometri(), bahan, sejenis, panggung.bayangan));
  const bahanCincin = new MeshBasicMaterial({
    color: new Color(terang).multiplyScalar(1.15),
    transparent: true,
    opacity: 0.95,
    depthWrite: false,
    toneMapped: false,
  });
  const cincin = buatInstans(scene, geometriCincinTanah(), bahanCincin, MAKS_PENDUKUNG_ZOMBI);
  cincin.mesh.renderOrder = 1;
  const semua = deret(MAKS_PENDUKUNG_ZOMBI, buatSlot);
  // It rolls across the road, whichever way it is turned.
  const pose = new Object3D();
  pose.rotation.order = 'ZYX';
  let banyak = 0;
  /** The plants repeat every `bentang` metres, counted from `jangkar`. */
  let jangkar = 0;
  let bentang = 16;
  let ronde = S.ronde;
  let menahan = 0;

  /** Moves the slot's clocks on, plants it anew when its place has fallen behind, and gives the metre at which it stands. */
  function tanam(slot: Slot, dt: number): number {
    const pola = jangkar + (slot.i * bentang) / banyak;
    // The nearest repeat at least `LENYAP` metres ahead. With `jangkar` 9, four plants, `bentang`
    // 16 and the zombie at 20, slot 1 has `pola` 13 and stands at 13 + 16 = 29; once the zombie
    // passes 27 it moves to 45.
    const meter = pola + bentang * Math.ceil((S.pos + LENYAP - pola) / bentang);
    // False for a slot that was never planted, since a comparison with NaN fails, so that slot is
    // planted now.
    const tetap = abs(meter - slot.meter) < 0.3;
    if (!tetap) slot.meter = meter;
    slot.umur = tetap ? slot.umur + dt : 0;
    slot.sorak += dt;
    slot.gantiNama += dt;
    // The slot keeps the unshifted metre. If the place beside the board were stored instead, the
    // next frame could take it for a new one and plant it again and again.
    const berdiri = slot.sisi > 0 ? hindariPapan(slot.meter) : slot.meter;
    const muat = berdiri <= BATAS_RUMAH;
    slot.lapang = kejar(slot.lapang, muat ? 1 : 0, 8, dt);
    if (!tetap && muat && abs(S.vMaju) <= 40 && berdiri - S.pos < 36) panggung.sembur.tanah(slot.x, -berdiri, 6);
    return berdiri;
  }

  function gambar(slot: Slot, meter: number, t: number) {
    const { i, x, skala, fase, umur } = slot;
    const { tinggi, goyang, regang, oleng } = JENIS[slot.jenis];
    const jauh = kemajuanKurva(meter - S.pos, LENYAP, MULAI_TENGGELAM);
    // The smallest of three wins: springing up, sinking as the zombie nears, and the lack of room
    // at the kitchen.
    const tumbuh = Math.min(kemajuanKurva(umur, 0, LAMA_MUNCUL, keluar), jauh, slot.lapang);
    // A hidden plant is still written, at scale 0, because the copies up to the count are drawn
    // whether they show or not.
    const ada = tumbuh < 0.02 ? 0 : 1;
    const sorak = slot.sorak > 0 && slot.sorak < LAMA_SORAK ? slot.sorak / LAMA_SORAK : 0;
    const miring =
      goyang * sin(8.17 * t + fase) + 0.15 * slot.sisi * menahan + oleng * sin(5 * PI * sorak) * (1 - sorak);
    const jangkung = (1 + regang * abs(sin(3 * PI * sorak))) * (1 + 0.12 * bukit(slot.gantiNama / LAMA_MUNCUL));
    const besar = ada * skala * (0.4 + 0.6 * kemajuanKurva(umur, 0, LAMA_MUNCUL, mantul));
    // At `tumbuh` 0 the figure lies 1.05 times its own height down: for kind 1 that is 0.93 * 1.6
    // * 1.05, about 1.56 m, so nothing sticks out of the ground.
    const y = -(1 - tumbuh) * tinggi * skala * 1.05;
    pose.position.set(x, y, -meter);
    pose.rotation.set(0, slot.arah, miring);
    pose.scale.set(besar, besar * jangkung, besar);
    pose.updateMatrix();
    tanaman[slot.jenis].mesh.setMatrixAt(slot.salinan, pose.matrix);

    const lebar = ada * 0.55 * tumbuh * (i === 0 ? 1.2 : 1) * (1 + 0.05 * sin(3 * t + fase));
    cincin.taruh(i, x, 0, -meter, 0, 0, 0, lebar, 1, lebar);
    if (i === 0) panggung.mahkotai(tanaman[0], 0, 0.975, 0, 1.15);
    if (i >= PIN_SETIM || !slot.nama || tumbuh <= 0.35) return;
    const pin = panggung.pin('kebun', i, slot);
    pin.tampil = tumbuh;
    pin.pos.set(x, y + tinggi * skala * jangkung + (i === 0 ? 0.2 : 0) + 0.25, -meter);
  }

  return {
    isi(daftar) {
      if (daftar.length !== banyak) {
        // The leader stays where it stands.
        jangkar = Number.isNaN(semua[0].meter) ? S.pos + 9 : semua[0].meter;
        banyak = daftar.length;
        // Four metres a plant, within limits: three plants repeat every 16 m, six every 24, and
        // twelve every 40, not 48.
        bentang = jepit(4 * banyak, 16, 40);
      }
      for (const slot of semua) {
        const entri = daftar.at(slot.i);
        // Only a change from one name to another starts the swelling; a slot that was empty
        // springs up instead.
        if (entri && slot.nama && slot.nama !== entri.nama) slot.gantiNama = 0;
        // An entry replaces just the name and picture, so the plant stands on undisturbed. Without
        // one the slot returns to its first state, with `meter` NaN, and will be planted afresh
        // when it is next filled.
        Object.assign(slot, entri ?? buatSlot(slot.i));
      }
    },
    update(dt, t) {
      menahan = kejar(menahan, S.fase === 'main' && S.dorongKebun ? 1 : 0, 5, dt);
      if (S.ronde !== ronde) {
        ronde = S.ronde;
        // The zombie's position may jump between rounds, so the pattern is anchored anew and all
        // the slots are forgotten, which makes the plants spring up again.
        jangkar = S.pos + 9;
        for (const slot of semua) slot.meter = Number.NaN;
      }
      for (let i = 0; i < banyak; i++) gambar(semua[i], tanam(semua[i], dt), t);
      // Copies in use for each kind: with six plants, kinds 0 and 1 have two and kinds 2 and 3
      // have one.
      for (let i = 0; i < tanaman.length; i++)
        tanaman[i].selesai(Math.max(0, Math.ceil((banyak - i) / tanaman.length)));
      cincin.selesai(banyak);
    },
    sorak() {
      for (let i = 0; i < banyak; i++) semua[i].sorak = awalSorak();
    },
    bersih() {
      for (const instans of [...tanaman, cincin]) instans.buang();
      bahanCincin.dispose();
    },
  };
}
