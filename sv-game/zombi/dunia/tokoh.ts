import type { Group, Texture } from 'three';
import { jepit } from '../../runtime/tiga-d/kit';
import { campur } from '../../shared/kurva';
import { teksturKemeja } from '../kit';
import { buatModelTokoh } from './tokoh-model';

/** Runs; runs on the spot; stands; has fainted; flies; bangs on the door; walks in; stumbles. */
export type ModeTokoh = 'lari' | 'ditempat' | 'diam' | 'pingsan' | 'udara' | 'gedor' | 'masuk' | 'tersandung';

export interface MasukanTokoh {
  /** Forward and sideways speed, m/s. */
  laju: number;
  vx: number;
  /** Height of the feet. */
  y: number;
  mode?: ModeTokoh;
  /** Tiredness, 0 to 2. */
  capek: number;
  menoleh: boolean;
}

export interface TokohZombi {
  /** The game sets its x and z; `update` sets its height and pitch. It faces -z. */
  readonly obj: Group;
  /** What the action scenes aim at. */
  readonly kepala: Group;
  readonly rantang: Group;
  update(dt: number, masukan: MasukanTokoh): void;
}

const CONDONG: Partial<Record<ModeTokoh, number>> = { tersandung: -0.35, ditempat: 0.22, diam: 0 };
const IRAMA: Partial<Record<ModeTokoh, number>> = { ditempat: 3.4, diam: 0 };

/** Eases towards a value; a stalled frame does not overshoot. */
const dekati = (nilai: number, tujuan: number, bagian: number) => campur(nilai, tujuan, Math.min(1, bagian));

/** The streamer's zombie. `kemeja`, a canvas texture, takes the place of its batik. */
export function buatTokohZombi({ kemeja = teksturKemeja() }: { kemeja?: Texture } = {}): TokohZombi {
  const { obj, badan, pinggul, bahu, rantang, kepala, lidah, keringat, bintang } = buatModelTokoh(kemeja);
  let fase = 0;
  let oleng = 0;
  /** 0 standing, 1 on its back. */
  let rebah = 0;

  function ayunkanKaki(mode: ModeTokoh, ayun: number, capek: number) {
    const langkah = ayun * (0.75 - 0.08 * capek);
    pinggul[0].rotation.x = mode === 'udara' ? -0.6 : langkah;
    pinggul[1].rotation.x = mode === 'udara' ? 0.3 : -langkah;
  }

  function ayunkanTangan(mode: ModeTokoh, ayun: number, capek: number) {
    let kiri = -ayun * 0.65;
    let kanan = ayun * 0.65 * 0.7;
    if (mode === 'masuk') kanan -= 2.4;
    if (mode === 'gedor') {
      kiri = -1.6 - 0.6 * Math.max(0, Math.sin(1.6 * fase));
      kanan = -0.4;
    }
    if (mode === 'udara') {
      kiri = -2.2;
      kanan = -1.2;
    }
    const renggang = 0.18 - 0.04 * capek;
    bahu[0].rotation.set(kiri, 0, -renggang);
    bahu[1].rotation.set(kanan, 0, renggang);
  }

  function condongkan(dt: number, mode: ModeTokoh, { vx, capek }: MasukanTokoh) {
    badan.position.y = mode === 'udara' || mode === 'diam' ? 0 : Math.abs(Math.sin(fase)) * 0.06;
    oleng = dekati(oleng, -vx * 0.05, dt * 10);
    badan.rotation.z = jepit(oleng, -0.21, 0.21);
    badan.rotation.x = dekati(badan.rotation.x, CONDONG[mode] ?? 0.1 + 0.03 * capek, dt * 8);
  }

  function gerakkanKepala(dt: number, { vx, capek, menoleh }: MasukanTokoh) {
    kepala.rotation.y = dekati(kepala.rotation.y, menoleh ? Math.PI * 0.85 : -vx * 0.08, dt * (menoleh ? 3 : 8));
    kepala.rotation.x = capek >= 2 ? 0.18 : 0;
    lidah.visible = capek >= 1 && Math.sin(0.4 * fase) > 0;
    keringat.visible = capek >= 1;
    keringat.scale.setScalar(capek >= 2 ? 1.6 : 1);
  }

  function rebahkan(dt: number, pingsan: boolean) {
    rebah = dekati(rebah, pingsan ? 1 : 0, dt * 4);
    obj.rotation.x = rebah * 1.35;
    // It lies on the road, not half in it.
    badan.position.z = -0.18 * rebah;
    bintang.visible = pingsan && rebah > 0.6;
    if (bintang.visible) bintang.rotation.y += 3 * dt;
  }

  function update(dt: number, masukan: MasukanTokoh) {
    const { mode = 'lari', laju, capek, y } = masukan;
    fase += dt * (IRAMA[mode] ?? Math.max(0.6, laju)) * 2.6;
    const ayun = mode === 'diam' || mode === 'pingsan' ? 0 : Math.sin(fase);
    ayunkanKaki(mode, ayun, capek);
    ayunkanTangan(mode, ayun, capek);
    condongkan(dt, mode, masukan);
    gerakkanKepala(dt, masukan);
    rebahkan(dt, mode === 'pingsan');
    obj.position.y = y;
  }

  return { obj, kepala, rantang, update };
}
