/*
 * Supplies the card of the free triggers with a value, a control and test buttons for each
 * trigger. A like is set as a number of metres in the rules, whereas follow and share choose one
 * of the gift tiers and keep its index in `join`. `GratisKualibelanga` picks between the two
 * builders whenever `KartuGratis` asks for a trigger's content.
 */
import { fmtMeter, LIKE, RENTANG, type SetelanKualibelanga } from '../../../sv-game/shared/kualibelanga';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { Catatan, InputAngka } from '../../kit';
import { ikatAturan } from '../aturan/ikat';
import {
  GambarAksi,
  type IsiPemicu,
  KartuGratis,
  LABEL_GRATIS,
  type PemicuGratis,
  teksJarakKoin,
  tulisJoin,
} from '../klasik';
import { teksGratisBesar } from '../siap/item';
import { KUALIBELANGA as game } from './game';

const { AKSI, KIND_TINGKAT, KOIN_TINGKAT } = game;

/**
 * Makes one test button for each team. `kind` is a function of the team because the same trigger
 * runs a different action for each side.
 */
const tombolCoba = (pemicu: PemicuGratis, kind: (tim: Tim) => string) =>
  DAFTAR_TIM.map((tim) => (
    <button
      key={tim}
      type="button"
      className={`btn ikon kecil kl-coba br-${tim}`}
      title={`Coba: ${AKSI[kind(tim)].label} (${game.tim[tim].judul})`}
      aria-label={`Coba ${LABEL_GRATIS[pemicu]} ${game.tim[tim].pendek}`}
      onClick={() => void game.uji.aksi(kind(tim))}
    >
      <GambarAksi game={game} kind={kind(tim)} />
    </button>
  ));

/**
 * Edits `likeMeter` in the rules, with its limits from `RENTANG`. How many likes make one push is
 * not set by this field.
 */
const isiLike = ({ aturan }: SetelanKualibelanga): IsiPemicu => ({
  nilai: `${fmtMeter(aturan.likeMeter)} m`,
  kendali: (
    <>
      =
      <InputAngka
        id="kbLikeMeter"
        label="Meter tiap dorongan like"
        style={{ width: 70 }}
        {...ikatAturan(aturan, 'kualibelanga', RENTANG).angka('likeMeter')}
      />
      m
    </>
  ),
  tombol: tombolCoba('like', (tim) => LIKE[tim]),
});

/**
 * `tingkat` is a zero-based index into both `KOIN_TINGKAT` and `KIND_TINGKAT[tim]`, so the lists
 * must line up; index 2 reads as "Tingkat 3". A select yields a string, hence the `Number`. `on`
 * is written back beside the new tier, so that the entry stays complete and the trigger keeps its
 * on or off state.
 */
function isiBertingkat({ join }: SetelanKualibelanga, pemicu: 'follow' | 'share'): IsiPemicu {
  const { on, tingkat } = join[pemicu];
  return {
    nilai: teksJarakKoin(game, KOIN_TINGKAT[tingkat]),
    kendali: (
      <select
        className="input"
        aria-label={`Aksi ${pemicu}`}
        value={tingkat}
        onChange={({ target }) => tulisJoin(game.id, { [pemicu]: { on, tingkat: Number(target.value) } })}
      >
        {KOIN_TINGKAT.map((koin, i) => (
          <option key={koin} value={i}>
            Tingkat {i + 1} · {DAFTAR_TIM.map((tim) => AKSI[KIND_TINGKAT[tim][i]].label).join(' / ')} ·{' '}
            {teksJarakKoin(game, koin)}
          </option>
        ))}
      </select>
    ),
    tombol: tombolCoba(pemicu, (tim) => KIND_TINGKAT[tim][tingkat]),
  };
}

/**
 * The warning is drawn only if `teksGratisBesar` returns a text for the current `join`.
 */
export function GratisKualibelanga({ d }: { d: SetelanKualibelanga }) {
  const besar = teksGratisBesar(d.join);
  return (
    <KartuGratis
      game={game}
      d={d}
      isi={(pemicu) => (pemicu === 'like' ? isiLike(d) : isiBertingkat(d, pemicu))}
      labelLike="Like per dorongan"
      catatan={besar && <Catatan tone="warn">{besar}</Catatan>}
      tambahanOtomatis='Kartunya di layar game bertanda "otomatis".'
    />
  );
}
