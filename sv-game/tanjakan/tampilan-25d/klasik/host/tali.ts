/*
 * Chooses the car's end of a tow rope and draws the rope. `lawan` decides both the anchor and the
 * direction flag for `gambarTali`, so the two agree.
 */
import type { Ctx } from '../../../../runtime/kanvas/jalur';
import { WARNA_TIM } from '../../../../shared/tanjakan/tabel-25d';
import { gambarTali, type RupaTali, type TitikLayar } from '../../../kanvas';
import type { Host25 } from '.';

const TAMBANG: RupaTali = { warna: WARNA_TIM.garis, tebal: 4.5, warnaIsi: '#F2D59A', tebalIsi: 2.2 };
/**
 * Teams go by either of two names; any other name counts as a helper.
 */
const lawan = (tim: string) => tim === 'musuh' || tim === 'mundur';

/** Where a team's rope holds the car. */
export const jangkarTali = (host: Pick<Host25, 'jangkar'>, tim: string, keluar?: TitikLayar): TitikLayar =>
  host.jangkar(lawan(tim) ? 'bemperBelakang' : 'kaitDepan', keluar);

export function gambarTaliDerek(
  ctx: Ctx,
  x: number,
  y: number,
  ke: TitikLayar,
  zoom: number,
  fase = 0,
  tim = 'bantuan',
) {
  gambarTali(ctx, x, y, ke, TAMBANG, zoom, fase, !lawan(tim));
}
