/*
 * Builds the scene of the dam and switches it between play, breach and win. Ground, wall, water
 * and weather are set up at once; muat then adds the models to the same group. ganti changes the
 * phase, and update passes time and water level on to the parts that the phase needs. The caller
 * steers this through the returned object, which also holds the water level.
 */
import { Group, type Scene, type WebGLRenderer } from 'three';
import type { PresetGambar } from '../../../runtime/tiga-d/penggambar';
import { buatPetaNormalAir } from '../../bersama/normal-air';
import { buatWadukAir } from './air';
import { buatBahanKayu, buatTeksturAlur } from './bahan';
import { buatBerang } from './berang';
import { buatCuaca } from './cuaca';
import { bangunRumah, taburBatuRanting, tanamHutan } from './hiasan';
import { buatJebol } from './jebol';
import { bangunLembah } from './lembah';
import { muatBerkas, muatSlot } from './model';
import { hiasPadang } from './padang';
import { buatSorak } from './sorak';
import { bangunTembok } from './tembok';
import { buatAwanTitik } from './titik';

/** The valley with its wall, water and weather. It stands at once; skies and models join it as they come. */
export function buatDuniaBendungan(scene: Scene, renderer: WebGLRenderer, q: PresetGambar) {
  const dunia = new Group();
  scene.add(dunia);
  const normalAir = buatPetaNormalAir(256);
  const alur = buatTeksturAlur();
  const kayu = buatBahanKayu();
  const tembok = bangunTembok(kayu);
  dunia.add(bangunLembah(), tembok);
  hiasPadang(dunia);
  const waduk = buatWadukAir(dunia, q, normalAir, alur);
  // The reservoir has to exist by now: buatCuaca calls `waduk.warnai` while it is being built.
  const cuaca = buatCuaca(scene, renderer, q, waduk.warnai);
  const jebol = buatJebol(dunia, q, kayu, normalAir);
  const sorak = buatSorak(dunia);
  const berang = buatBerang(dunia);
  let suasana: 'main' | 'jebol' | 'sorak' = 'main';
  let nyala = 0;

  async function muat() {
    await cuaca.muat();
    // The names must stand in the order of the requests. A model that fails to load comes as null
    // and is left out below; the forest needs all three of its models.
    const [ranting, batu, modelBerang, norway, spruce, scots, jamur] = await Promise.all([
      muatBerkas('./bendungan/model/ranting/dry_branches_medium_01.gltf'),
      ...['batu', 'berang', 'pinus-norway', 'pinus-spruce', 'pinus-scots', 'jamur'].map(muatSlot),
    ]);
    if (norway && spruce && scots) tanamHutan(dunia, { norway, spruce, scots }, q.partikel);
    if (jamur) bangunRumah(dunia, jamur);
    if (modelBerang) berang.pasang(modelBerang);
    taburBatuRanting(dunia, tembok, batu, ranting);
  }

  function ganti(baru: typeof suasana) {
    suasana = baru;
    tembok.visible = baru !== 'jebol';
    // Both are hidden before either starts, since jebol.mulai shows its own group again.
    jebol.grup.visible = sorak.grup.visible = false;
    // This only sets the goal: at 0.35 a second the sky takes about 3 s to change.
    cuaca.menuju(baru === 'sorak' ? 1 : 0);
    if (baru === 'jebol') jebol.mulai();
    if (baru === 'sorak') sorak.mulai();
  }

  function update(dt: number, jam: number) {
    // The glow is gone after about 0.9 s. Its square makes it drop fast at first: at 0.5 the bark
    // has 0.04 left of 0.16.
    nyala = Math.max(0, nyala - 1.1 * dt);
    for (const bahan of kayu.kulit) bahan.emissiveIntensity = 0.16 * nyala * nyala;
    waduk.update(dt, jam, isi.air, suasana === 'jebol');
    cuaca.update(dt);
    if (suasana === 'jebol') jebol.update(dt, jam, isi.air);
    if (suasana === 'sorak') sorak.update(dt, jam);
    berang.update(jam, suasana);
  }

  // update reads `air` from this very object, so a level written to a copy would not arrive.
  const isi = {
    ...{ dunia, normalAir, alur, update, siap: muat() },
    ...{ kilat: cuaca.kilat, pandangDari: cuaca.pandangDari, berangBaru: berang.baru },
    /** The reservoir's level in metres; the game writes it before each update. */
    air: 5,
    // A getter, because the water rises during a breach and a plain value would stay as it was at
    // the start.
    get hilirY() {
      return jebol.sungai.y;
    },
    mulaiJebol: () => ganti('jebol'),
    mulaiSorak: () => ganti('sorak'),
    pulihkan: () => ganti('main'),
    nyalaKayu() {
      nyala = 1;
    },
    awanTitik: (banyak: number, warna: string, ukuran: number, pekat: number) =>
      buatAwanTitik(dunia, banyak, warna, ukuran, pekat),
  };
  return isi;
}

export type DuniaBendungan = ReturnType<typeof buatDuniaBendungan>;
