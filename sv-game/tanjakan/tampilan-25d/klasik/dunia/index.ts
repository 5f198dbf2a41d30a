// The plantation road: all of the scene that is neither a vehicle nor an effect. It keeps no state of a round.
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { hitungBerhentiHost } from '../../../../shared/tanjakan/tabel-25d';
import { ADEGAN_25, RENDER_25, type TitikLayar } from '../../../kanvas';
import { DUNIA, hitungStatusPortal, type StatusPortal } from '../../../kanvas/seni/dunia';
import type { KonteksInti } from '../../../tipe';
import type { Kumpul } from '../tugas';
import { buatPenaruh } from './benda';
import { gambarDekal } from './dekal';
import { lukisJeriken } from './jeriken';
import { buatGudangKabut } from './kabut';
import { buatKebun } from './kebun';
import { gambarSelang, kumpulPom } from './pom';
import { kumpulPortal, kumpulTembokFinis, uPortal } from './portal';
import { gambarLangit, gambarTanah } from './tanah';
import { buatGudangUbin } from './ubin';

export { geserPortal, uPortal } from './portal';

/** The polished road exchanges the first four while it is on. */
export interface Dunia25 {
  gambarTanah(ctx: Ctx): void;
  gambarLangit(ctx: Ctx): void;
  gambarDekal(ctx: Ctx): void;
  /** Near trees that would hide one of `titikBaris` turn see-through. */
  kumpulTegak(kumpul: Kumpul, titikBaris: readonly TitikLayar[]): void;
  gambarSelang(ctx: Ctx, tangki: TitikLayar | null): void;
  pasang(isi: { track?: { seed: number } | null }): void;
  portalStatus(): StatusPortal;
  hostBerhentiU(): number;
  hangatkanUbin(): void;
  lepasCache(): void;
}

export function buatDunia25({ G, S }: Pick<KonteksInti, 'G' | 'S'>): Dunia25 {
  const ubin = buatGudangUbin();
  const kabut = buatGudangKabut();
  const kumpulKebun = buatKebun(kabut);
  const mulaiMenaruh = buatPenaruh();
  const rentang = { uMin: 0, uMax: 0, vMin: 0, vMax: 0 };
  let seed = 1;

  const portalStatus = () => hitungStatusPortal(S.hp, S.hpMax, S.jebol);
  const hostBerhentiU = () => hitungBerhentiHost(G.track);
  const finis = () => G.track?.finish ?? Number.POSITIVE_INFINITY;
  const dekat = (u: number, tepi: number) => u >= rentang.uMin - tepi && u <= rentang.uMax + tepi;

  function kumpulTegak(kumpul: Kumpul, titikBaris: readonly TitikLayar[]) {
    const { polesDunia, tembokFinis } = ADEGAN_25;
    const taruh = mulaiMenaruh(kumpul);
    const berhenti = hostBerhentiU();
    RENDER_25.proj.terlihat(RENDER_25.W, RENDER_25.H, 14, rentang);
    rentang.uMin -= 6;
    rentang.uMax += 14;
    if (!polesDunia) kumpulKebun(taruh, rentang, seed, finis(), titikBaris);
    if (dekat(uPortal, 10)) kumpulPortal(taruh, portalStatus(), G.car);
    if (tembokFinis && dekat(tembokFinis.u, 10)) kumpulTembokFinis(taruh, tembokFinis);
    if (dekat(berhenti, 25)) kumpulPom(taruh, S, berhenti, G.track?.finish ?? berhenti + DUNIA.pom.garisFinisU);
    for (const { x, ambil } of G.jeriken) if (!ambil && dekat(x, 0)) taruh('properti.jeriken', x, 0.4, lukisJeriken);
  }

  return {
    gambarTanah: (ctx) => gambarTanah(ctx, ubin),
    gambarLangit: (ctx) => gambarLangit(ctx, seed),
    gambarDekal: (ctx) => gambarDekal(ctx, seed, portalStatus(), finis()),
    kumpulTegak,
    gambarSelang(ctx, tangki) {
      const mengisi = S.finishT > 0 || (S.fase === 'hasil' && S.hasil === 'menang');
      if (G.track && tangki && S.fase !== 'siap' && mengisi) gambarSelang(ctx, hostBerhentiU(), tangki);
    },
    pasang({ track }) {
      seed = track?.seed ?? 1;
    },
    portalStatus,
    hostBerhentiU,
    hangatkanUbin: ubin.hangatkan,
    lepasCache() {
      ubin.lepas();
      kabut.lepas();
    },
  };
}
