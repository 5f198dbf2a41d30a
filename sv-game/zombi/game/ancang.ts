import { JARAK_LARI_ZOMBI } from '../../shared/zombi/aksi';
import type { KeadaanZombi } from '../inti';

/** Nearer to the kitchen a big action's scene and ride would lead into the house. */
const METER_TERJAUH = JARAK_LARI_ZOMBI - 45;
/** m/s at which he dashes back to his true place. */
const LAJU_BALIK = 90;

/**
 * The state as the picture shows it. Near the kitchen the zombie spends a big action's pause taking a run-up on the open
 * road, so that the scene shows whole; he joins his true place when the race goes on.
 */
export function buatAncang(S: KeadaanZombi) {
  let mundur = 0;
  const jarak = () => (S.jeda > 0 ? Math.max(0, S.pos - METER_TERJAUH) : mundur);
  // Frozen: a value written here would hide the true one for good.
  const tampak: Readonly<KeadaanZombi> = Object.freeze(
    Object.create(S, { pos: { get: () => Math.max(0, S.pos - jarak()) } }),
  );

  return {
    S: tampak,
    langkah(dt: number) {
      // Pushed back, he leaves from where he is seen, at half the speed, until the push has caught up.
      const laju = S.dorong.some(({ tim }) => tim === 'kebun') ? Math.max(0, -0.5 * S.vMaju) : LAJU_BALIK;
      mundur = Math.max(0, jarak() - (S.jeda > 0 ? 0 : laju * dt));
    },
  };
}
