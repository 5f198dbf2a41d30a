/*
 * Draws the props of the running flows in three passes: ground, behind and before the host. Each
 * pass hands lane tables to gambarLapisan, which walks the list from kelompokProperti and calls
 * the painter its table holds for the lane. The flag bergambar must match whether the lane's main
 * sprite is there, so a lane changes between pictures and hand drawing as a whole. Balloons,
 * smears and fireballs have their own calls, because they are kept in S.vis and can outlast their
 * flow.
 */
import { alfaArus } from '../../inti/arus';
import { keadaanTangga as S } from '../../keadaan';
import type { Ctx } from '../../seni/kanvas';
import { pudarkan } from '../lukis';
import { gambarAnginBelakang, gambarJimatAngin } from './angin';
import { gambarBadak, gambarBintangBola } from './badak';
import { gambarSemuaBalon } from './balon';
import { gambarCakram, gambarJerat, gambarKolam } from './bayang';
import { CADANGAN_BELAKANG, CADANGAN_DEPAN } from './cadangan';
import { CADANGAN_RANTAI } from './cadangan-rantai';
import { kelompokProperti } from './kelompok';
import { gambarApiNaga, gambarCakar, gambarNaga } from './naga';
import { gambarPegasDepan } from './pegas';
import { gambarLicin, gambarPisangDiKaki, gambarPisangTerbang } from './pisang';
import { gambarRoket } from './roket';
import { adaSeniProperti } from './tabel';
import type { LajurProperti, PelukisProperti } from './tipe';

// The props lie in three layers: on the ground, behind the host, and before him.

type Lapisan = Partial<Record<LajurProperti, PelukisProperti>>;

const TANAH: Lapisan = { turun3: gambarKolam };

/**
 * A lane may stand in several tables: turun3 has a pool on the ground, discs behind the host and a
 * snare before him.
 */
const BELAKANG: Lapisan = {
  naik3: gambarAnginBelakang,
  naik4: gambarRoket,
  turun1: gambarPisangDiKaki,
  turun2: gambarBadak,
  turun3: gambarCakram,
  turun4: gambarNaga,
};

const DEPAN: Lapisan = {
  naik2: gambarPegasDepan,
  naik3: gambarJimatAngin,
  turun1: gambarPisangTerbang,
  turun2: gambarBintangBola,
  turun3: gambarJerat,
  turun4: gambarCakar,
};

/** Draws the lanes that have their pictures, or those that lack them. */
function gambarLapisan(ctx: Ctx, t: number, lapisan: Lapisan, bergambar: boolean) {
  const { titik } = S.vis;
  // The painters need the host's anchor points, so without them the layer stays empty.
  if (!titik) return;
  for (const properti of kelompokProperti()) {
    const lukis = lapisan[properti.lajur];
    if (!lukis || adaSeniProperti(properti.lajur) !== bergambar) continue;
    // This call and the restore below enclose the painter, which may therefore leave its transform
    // and opacity changed.
    pudarkan(ctx, alfaArus(properti.arus));
    lukis(ctx, properti, titik, t);
    ctx.restore();
  }
}

export function gambarPropertiTanah(ctx: Ctx, t: number) {
  gambarLicin(ctx, t);
  gambarLapisan(ctx, t, TANAH, true);
}

export function gambarPropertiBelakang(ctx: Ctx, t: number) {
  gambarLapisan(ctx, t, BELAKANG, true);
  if (S.vis.titik) gambarSemuaBalon(ctx, S.vis.titik, t);
  gambarLapisan(ctx, t, CADANGAN_RANTAI, false);
  gambarLapisan(ctx, t, CADANGAN_BELAKANG, false);
}

export function gambarPropertiDepan(ctx: Ctx, t: number) {
  gambarLapisan(ctx, t, DEPAN, true);
  gambarApiNaga(ctx, t);
  gambarLapisan(ctx, t, CADANGAN_DEPAN, false);
}
