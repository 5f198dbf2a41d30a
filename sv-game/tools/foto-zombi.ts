// The action stickers of Hantu Bekal: each action's own scene, played to its peak and photographed alone.
import { Mesh, Vector3 } from 'three';
import { tunggu } from '../shared/tunggu';
import { AKSI_ZOMBI, adalahKindZombi, type KindZombi } from '../shared/zombi';
import { buatAksiKebun } from '../zombi/aksi/kebun';
import { buatAksiLapar } from '../zombi/aksi/lapar';
import { buatTokohZombi } from '../zombi/dunia';
import type { GameZombi } from '../zombi/game';
import { buatIntiZombi } from '../zombi/inti';
import { berurutan, buatKuas, type Kanvas, keDataUrl, simpanKanvas } from './bersama/kanvas';
import { DETIK_BINGKAI } from './bersama/naskah';
import { pangkasTampak, paskan } from './bersama/pangkas';
import { beriTepian } from './bersama/stiker';
import { bingkaiBola, buatKamera, buatPanggung, buatStudio, type Studio } from './bersama/studio';
import { pilihBenda } from './zombi/pilih';
import { PUNCAK } from './zombi/puncak';

export { PUNCAK };

/**
 * Just these two parts are needed: the run's position and the world that holds the house.
 */
type Game = Pick<GameZombi, 'S' | 'dunia'>;

/**
 * `arah` is the team's usual viewing direction; an entry in `PUNCAK` with its own `arah` overrides
 * it.
 */
const TIM = {
  lapar: { buatAksi: buatAksiLapar, arah: [1, 0.6, -0.95] },
  kebun: { buatAksi: buatAksiKebun, arah: [0.95, 0.6, 1] },
} as const;
const METER_FOTO = 300;

let studio: Studio | undefined;

/**
 * The copy will stand directly in another scene, without the parents of the original. Their
 * transforms are therefore folded into its own position, rotation and scale. It is shown even if
 * the game has hidden the house. Geometry and materials stay shared with the original, so they
 * must not be disposed with the picture.
 */
function salinRumah({ rumah }: Game['dunia']) {
  const salinan = rumah.clone();
  rumah.updateWorldMatrix(true, false);
  rumah.matrixWorld.decompose(salinan.position, salinan.quaternion, salinan.scale);
  salinan.visible = true;
  return salinan;
}

function potretAksi({ S: main, dunia }: Game, kind: KindZombi): Kanvas {
  const puncak = PUNCAK[kind];
  const { tim, tingkat } = AKSI_ZOMBI[kind];
  // The run goes towards -z, so a position of 300 means z = -300. A scene with the house must use
  // the real position, because the house is copied from where it stands in the world.
  const pos = puncak.rumah ? main.pos : METER_FOTO;
  const scene = buatPanggung([0xfff4e0, 0x6a5440, 1.6], [0xfff1dc, 2.6, [6, 10, 4]], [0xcfe4ff, 1.2, [-6, 5, -8]]);
  // The action works on a fresh state, so playing it does not advance the running game's `S`.
  const S = Object.assign(buatIntiZombi().S, { pos, laju: 3, fase: 'main', rintangan: [] });

  // The scenes aim at the zombie, who is not in the picture.
  const zombi = buatTokohZombi();
  zombi.obj.position.z = -pos;
  zombi.update(0, { laju: 0, vx: 0, y: 0, mode: 'diam', capek: 0, menoleh: false });
  zombi.obj.visible = false;
  scene.add(zombi.obj);
  if (puncak.rumah) scene.add(salinRumah(dunia));
  // Nothing has been rendered yet, so world matrices are brought up to date by hand before the
  // action can read them.
  scene.updateMatrixWorld(true);

  const aksi = TIM[tim].buatAksi({
    ...{ scene, zombi, dunia, S, fx: null, suara: null, kualitas: 'tinggi' },
    camera: buatKamera([28, 1, 0.05, 600], [0, 3.2, 7 - pos], [0, 1, -9 - pos]),
    rend: { pulseBloom() {} },
  });
  try {
    aksi.mulai(kind, { tingkat });
    // Plays whole frames until `puncak.t` is reached. For a peak at two frames the checks see 0, 1
    // and 2 frames, and the third stops the loop after two updates. The tiny margin keeps a
    // rounding error from adding another frame; a peak at 0 gets no update.
    for (let i = 1; (i - 1) * DETIK_BINGKAI < puncak.t - 1e-9; i++) aksi.update(DETIK_BINGKAI, i * DETIK_BINGKAI);
    const acuan = puncak.rumah ? dunia.titikPintu() : new Vector3(0, 0, -pos);
    const kotak = pilihBenda(scene, puncak, puncak.fokus ? acuan.add(new Vector3(...puncak.fokus)) : null);
    // With nothing to frame, a cube of 2 units around the zombie's spot keeps the camera's view
    // finite.
    if (kotak.isEmpty()) kotak.setFromCenterAndSize(new Vector3(0, 1, -pos), new Vector3(2, 2, 2));
    // Made at the first picture and reused by later ones.
    studio ??= buatStudio({ lebar: 1024, pajanan: 1.12 });
    return studio.potret(scene, bingkaiBola(kotak, puncak.arah ?? TIM[tim].arah));
  } finally {
    aksi.bersih();
    zombi.obj.traverse((bagian) => bagian instanceof Mesh && bagian.geometry.dispose());
  }
}

/**
 * Rim widths follow the size: at 512 the cream is 15 and the brown reaches 21, at 256 they are 8
 * and 11. If trimming finds nothing visible, a blank canvas of the same size comes back.
 */
function ikonKanvas(game: Game, kind: KindZombi, sisi = 512): Kanvas {
  const gambar = pangkasTampak(potretAksi(game, kind), 24, 0);
  if (!gambar) return buatKuas(sisi).canvas;
  const krem = Math.round(0.03 * sisi);
  const luar = krem + Math.round(0.012 * sisi);
  return beriTepian(paskan(gambar, sisi, luar + 4), ['#3a1e0e', 28, luar, luar / 2], ['#fff1d6', 28, krem, krem / 2]);
}

export const ikonDataUrl = (game: Game, kind: KindZombi, sisi = 256): string => keDataUrl(ikonKanvas(game, kind, sisi));

export function fotoAksi(opsi: { game: Game; folder?: string; kinds?: readonly string[] }) {
  const { game, folder = 'zombi-aksi', kinds = Object.keys(AKSI_ZOMBI) } = opsi;
  // Names that are not known kinds are dropped silently. The pause after each save lets the page
  // do other work between two heavy renders.
  return berurutan(kinds.filter(adalahKindZombi), async (kind) => {
    const hasil = await simpanKanvas(`${folder}/${kind}.webp`, ikonKanvas(game, kind));
    await tunggu(0);
    return hasil;
  });
}
