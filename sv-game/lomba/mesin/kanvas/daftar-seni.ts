import type { Ctx } from './jalur';

/** Sprite art of one subject, anchored at the origin: a drawing, which gives false when it drew nothing, or one picture. */
export type SetSeni<Pose> =
  | { gambar(ctx: Ctx, pose: Pose): unknown }
  | { bmp: CanvasImageSource; pivot: readonly [x: number, y: number]; w: number; h: number };

/** A game's sets by name: `Pose` says what each one's drawing takes, `Ukuran` what some offer besides. */
export type SeniTerpasang<Pose, Ukuran> = {
  [Nama in keyof Pose]: (SetSeni<Pose[Nama]> & (Nama extends keyof Ukuran ? Ukuran[Nama] : unknown)) | null;
};

const skalaPose = (pose: unknown): number =>
  pose instanceof Object && 'skala' in pose && typeof pose.skala === 'number' ? pose.skala : 1;

/** Where a game's drawings ask for their sprite art. `terpasang` has every name, and is the record that is filled. */
export function buatDaftarSeni<Pose, Ukuran>(terpasang: SeniTerpasang<Pose, Ukuran>) {
  let versi = 0;

  /** Installs or removes a set; false for a name that the game does not have. */
  function pasang<Nama extends keyof Pose>(nama: Nama, set: SeniTerpasang<Pose, Ukuran>[Nama] | null = null): boolean {
    if (!Object.hasOwn(terpasang, nama)) return false;
    Object.assign(terpasang, { [nama]: set });
    versi++;
    return true;
  }

  /** Draws with a set. False when it is absent or fails: the caller then draws from paths. */
  function coba<Nama extends keyof Pose>(nama: Nama, ctx: Ctx, pose: Pose[Nama]): boolean {
    const set: SetSeni<Pose[Nama]> | null = terpasang[nama];
    if (!set) return false;
    try {
      if ('gambar' in set) return set.gambar(ctx, pose) !== false;
      const skala = skalaPose(pose);
      ctx.drawImage(set.bmp, -set.pivot[0] * skala, -set.pivot[1] * skala, set.w * skala, set.h * skala);
      return true;
    } catch {
      return false;
    }
  }

  return {
    pasang,
    coba,
    ada: (nama: keyof Pose): boolean => !!terpasang[nama],
    /** Grows with every change, by which pictures that were made from the art know that they are stale. */
    versi: () => versi,
  };
}
