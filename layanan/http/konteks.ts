import type { HttpBindings } from '@hono/node-server';
import type { Context } from 'hono';
import { createMiddleware } from 'hono/factory';
import type { Akun, LayananAkun } from '../akun';
import { GalatLayanan } from '../galat';
import type { Gudang } from '../gudang';
import { bacaJson } from '../json';
import type { Tiket } from '../kunci';
import type { LayananLive } from '../live';
import type { LayananSetelan } from '../setelan';
import type { Siaran } from '../siaran';
import type { LayananSuaraBawaan } from '../suara-bawaan';

export interface Layanan {
  gudang: Gudang;
  akun: LayananAkun;
  tiket: Tiket;
  setelan: LayananSetelan;
  live: LayananLive;
  siaran: Siaran;
  /** Folder of uploaded sounds and pictures. */
  folderMedia: string;
  suaraBawaan: LayananSuaraBawaan;
  folderSuaraBawaan: string;
  /** Folder of the game page's files. */
  folderGame: string;
  adalahAdmin(akun: Akun): boolean;
}

export type LingkupDasar = { Bindings: HttpBindings };
export type Lingkup = LingkupDasar & { Variables: { akun: Akun } };
export type Ctx = Context<Lingkup>;

export const bearer = (c: Context) => /^Bearer (\S+)$/.exec(c.req.header('authorization') ?? '')?.[1];

/** Turns away who is not signed in, before the body is read, and names the account to the paths behind it. */
export const wajibMasuk = (akun: LayananAkun) =>
  createMiddleware<Lingkup>(async (c, lanjut) => {
    const siapa = akun.dariAkses(bearer(c));
    if (!siapa) throw new GalatLayanan('perlu_masuk');
    c.set('akun', siapa);
    await lanjut();
  });

/** The JSON body as a record; an absent body is an empty one. */
export async function badan(c: Context): Promise<Record<string, unknown>> {
  const teks = await c.req.text();
  if (teks === '') return {};
  const isi = bacaJson(teks);
  if (!isi) throw new GalatLayanan('json_rusak');
  return isi;
}
