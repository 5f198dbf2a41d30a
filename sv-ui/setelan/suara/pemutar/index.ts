import type { SetelanSuara } from '../../../../sv-game/shared/suara';
import { createSuara, type MesinSuara, type OpsiBunyi } from '../../../../sv-game/shared/suara/mesin';
import { asalOverlay } from '../../../inti/overlay';
import type { DeskriptorSuara } from '../katalog/bentuk';
import { buatPemutarPeta } from './peta';
import type { PemutarGame, PemutarSuara } from './tipe';
import { buatPemutarZombi } from './zombi';

/** What a game's sounds are made of is downloaded with its own page only. */
const PEMUTAR_SUARA_GAME = {
  kb: () => buatPemutarPeta(async () => (await import('./kualibelanga')).PETA_SUARA_KUALIBELANGA),
  p3: () => buatPemutarPeta(async () => (await import('./pacu3')).PETA_SUARA_PACU3),
  t25: () => buatPemutarPeta(async () => (await import('./tanjakan')).buatPetaTanjakan()),
  pd: () => buatPemutarPeta(async () => (await import('./pentoldaki')).PETA_SUARA_PENTOLDAKI),
  tg: () => buatPemutarPeta(async () => (await import('./tangga')).PETA_SUARA_TANGGA),
  tm: () => buatPemutarPeta(async () => (await import('./tangga')).PETA_SUARA_MELAYANG),
  zb: buatPemutarZombi,
} satisfies Record<string, () => PemutarGame>;

export type KunciPemutar = keyof typeof PEMUTAR_SUARA_GAME;

const dibuat: Partial<Record<KunciPemutar, PemutarGame>> = {};
let tanjakan: MesinSuara | undefined;

/** One player of each kind for the whole app. */
export function ambilPemutar(kunci: KunciPemutar): PemutarGame {
  dibuat[kunci] ??= PEMUTAR_SUARA_GAME[kunci]();
  return dibuat[kunci];
}

/** The sound engine that the tanjakan game itself plays with. */
function pemutarTanjakan(): MesinSuara {
  tanjakan ??= createSuara();
  return tanjakan;
}

export function aturSemuaPemutar(vol: SetelanSuara): void {
  for (const pemutar of [tanjakan, ...Object.values(dibuat)]) pemutar?.atur(vol);
}

/** The shared engine has no stop: what it has begun plays out, but for the rain. */
export function hentikanSemuaPemutar(): void {
  for (const pemutar of Object.values(dibuat)) pemutar.henti();
  tanjakan?.hujanLatar(0);
}

/** A player that is awake and set to the levels. Browsers let it sound only when this runs inside a tap. */
export function siapkanPemutar(vol: SetelanSuara, { pemutar: kunci }: DeskriptorSuara): PemutarSuara {
  const pemutar = kunci ? ambilPemutar(kunci) : pemutarTanjakan();
  pemutar.siap();
  if (!kunci) pemutarTanjakan().sumber(asalOverlay());
  pemutar.atur(vol);
  return pemutar;
}

const LAMA_HUJAN_MS = 3500;
let timerHujanLatar: ReturnType<typeof setTimeout> | undefined;

/** Plays a row's sound or a step of the demo. Rain without a level of its own is a preview, and ends. */
export function bunyikanLangkah(pemutar: PemutarSuara, nama: string, opsi: OpsiBunyi = {}): void {
  if (nama === 'kendaraan') {
    pemutar.cobaKendaraan?.(String(opsi.jenis), Number(opsi.detik) || 3);
  } else if (nama === 'hujanLatar') {
    clearTimeout(timerHujanLatar);
    pemutar.hujanLatar?.(opsi.I === undefined ? 1 : Number(opsi.I));
    if (opsi.I === undefined) timerHujanLatar = setTimeout(() => pemutar.hujanLatar?.(0), LAMA_HUJAN_MS);
  } else {
    pemutar.bunyi(nama, opsi);
  }
}
