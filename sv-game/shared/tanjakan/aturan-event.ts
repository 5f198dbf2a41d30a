import { buatAturanEvent, type EventAturan, type SetelanJoin } from '../aturan/event';
import { bentuk, bulat, type IsiTabel } from '../bersih/bentuk';
import { ambilMilik, keRekam, rapikanTeks, tabelKunci } from '../bersih/saring';
import { KATALOG_AKSI } from './katalog-aksi';
import { type AturanMeter, fmtMeterTanjakan, meterDorongLike } from './meter';
import { AKSI_TIM_TANJAKAN, KENDARAAN_TANJAKAN } from './tangga';

interface AturanPanduan {
  events: readonly EventAturan[];
  join: SetelanJoin;
  aturan: AturanMeter;
}

/** The shared rule kit with this game's tables. Its gift rules have guide texts of their own, so it needs no `AKSI`. */
export const kitEvent = buatAturanEvent<AturanPanduan>({
  AKSI: {},
  KIND_TINGKAT: KENDARAAN_TANJAKAN,
  AKSI_TIM: AKSI_TIM_TANJAKAN,
  like: { maju: 'likeMaju', mundur: 'likeMundur' },
  ketLike: (tim, { aturan }) => `${tim === 'mundur' ? '−' : '+'}${fmtMeterTanjakan(meterDorongLike(aturan))} m`,
});

export const bersihkanJoinTanjakan = kitEvent.cleanJoin;

const LIKE = { jenis: () => 'like' as const, tiap: bulat(1, { min: 1, maks: 10_000 }) };
const KOMENTAR = {
  jenis: () => 'komentar' as const,
  kata: (masuk: unknown) => rapikanTeks(masuk, 120) || '!dorong',
};
type PemicuBebas = IsiTabel<typeof LIKE> | IsiTabel<typeof KOMENTAR> | { jenis: 'follow' | 'share' };

const PEMICU_BEBAS = tabelKunci<(masuk: unknown) => PemicuBebas>({
  like: bentuk(LIKE).bersihkan,
  komentar: bentuk(KOMENTAR).bersihkan,
  follow: () => ({ jenis: 'follow' }),
  share: () => ({ jenis: 'share' }),
});

/** A rule of a free event. Documents up to format 3 hold them; today the join block does their work. */
export interface EventBebas extends Pick<EventAturan, 'id' | 'on' | 'aksi'> {
  pemicu: PemicuBebas;
}

/** One rule that turns a viewer event into a game action. */
export type EventTanjakan = EventAturan | EventBebas;

export const denganGift = (event: EventTanjakan): event is EventAturan => event.pemicu.jenis === 'hadiah';

/** `posisi` is the rule's index in its list, from which it gets an id when it has none. */
export function bersihkanEventTanjakan(masuk: unknown, posisi = 0): EventTanjakan {
  const { pemicu, aksi } = keRekam(masuk);
  const event = kitEvent.cleanEvent(masuk, posisi);
  const { kind } = keRekam(aksi);
  event.aksi.kind = typeof kind === 'string' && Object.hasOwn(KATALOG_AKSI, kind) ? kind : 'sapi';
  const bebas = ambilMilik(PEMICU_BEBAS, keRekam(pemicu).jenis);
  return bebas ? { id: event.id, on: event.on, pemicu: bebas(pemicu), aksi: event.aksi } : event;
}
