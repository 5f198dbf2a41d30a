/*
 * Draws the drawer over a running game: status chips, the message line, the pending end or a
 * reconnect button, the switches and the footer. Nearly everything comes in as props and goes back
 * through callbacks, so the owner holds the live's state and the drawer keeps only whether its
 * footer is asking about the end. The running time and the countdown are worked out afresh at each
 * render. A tap by a second finger is turned into a click at the backdrop, on behalf of every
 * button inside.
 */
import './laci.css';
import { type PointerEvent, useState } from 'react';
import { jepit } from '../../../sv-game/shared/bersih/saring';
import { Ikon } from '../../icons';
import { formatAngka } from '../../inti/dasar/angka';
import { KUALITAS_HP, type KualitasHp, LABEL_KUALITAS } from '../../inti/katalog/tabel-game-hp';
import type { AkhirOtomatis } from '../../inti/toko/keadaan';
import { BarisAturHp, CipStatusHp, PilHp, SakelarHp, SegmenHp } from '../../kit/hp';
import { pakaiDetik } from '../../kit/kait';
import { pakaiTirai } from '../../kit/tirai';
import { TEKS_HP } from '../../teks/teks-hp';
import { type CipLive, teksLamaBerjalan } from './cip';
import { TombolSambungUlang, TombolTetapLanjut } from './sambung-ulang';
import { TanyaAkhiri } from './tanya-akhiri';

export { teksHasilSambungUlang } from './sambung-ulang';

/** The end of the TikTok live is pending at the service. */
const menungguAkhir = (ao: AkhirOtomatis | null | undefined): boolean =>
  Boolean(ao) && !ao!.batal && (ao!.pada ?? 0) > 0;

/** What the drawer says about a broadcast that seems to have ended; `hitung` while the live here will end by itself. */
export function teksAkhirOtomatis(
  ao: AkhirOtomatis | null | undefined,
  akhirSampai: number,
  kini: number = Date.now(),
): { hitung: boolean; teks: string } {
  // The service may see an end coming while the live here goes on: `akhirSampai` is then 0, and
  // the text promises no countdown.
  if (!menungguAkhir(ao) || akhirSampai <= 0) return { hitung: false, teks: TEKS_HP.akhirOtomatisTetap };
  // Never more than when the service told it, whatever the phone's clock says since.
  const sisaMs = jepit(akhirSampai - kini, 0, ao?.sisaMs ?? Number.POSITIVE_INFINITY);
  // Rounded up, so that 0 appears only when the time is over: with 2500 ms left it says 3. If the
  // phone's clock lags and the difference is 90,000 ms while the service said 60,000, it says 60.
  return { hitung: true, teks: TEKS_HP.akhirOtomatisHitung(Math.ceil(sisaMs / 1000)) };
}

export interface PropsLaciLive {
  /**
   * The texts serve as React keys, so no two chips may have the same one.
   */
  cip: readonly CipLive[];
  /** The service reads the streamer's TikTok live. */
  terbaca: boolean;
  ao?: AkhirOtomatis | null;
  /** When the live here ends by itself, 0 = it does not. */
  akhirSampai: number;
  /**
   * Milliseconds, the same as digits in a string, or a date as text; a value that cannot be read
   * counts as not started and shows zero time.
   */
  mulaiAt: number | string;
  gift?: number;
  gameId: string;
  /** The game's name. */
  game?: string;
  /** Seconds in TikTok after which effects wait. */
  tenggang?: number;
  /**
   * The switches and the quality show only what the props say: the owner has to pass the new value
   * back after a callback, or the control stays where it was.
   */
  suara: boolean;
  onSuara: (on: boolean) => void;
  komentar: boolean;
  onKomentar: (on: boolean) => void;
  wajah: boolean;
  onWajah: (on: boolean) => void;
  kualitas: KualitasHp;
  onKualitas: (kualitas: KualitasHp) => void;
  /** The message line, "" for none. */
  pesan: string;
  /**
   * Takes what the reconnect and keep-going buttons have to say; without it their messages are
   * dropped.
   */
  onPesan?: (teks: string) => void;
  onAkhiri: () => Promise<unknown>;
  onTutup: () => void;
  /**
   * The button for the home screen exists only when this is given.
   */
  onBeranda?: () => void;
}

/**
 * Ending a live takes two steps: the first button only swaps the footer for the question, and
 * `onAkhiri` is handed to that question alone. Cancelling brings the buttons back.
 */
function KakiLaci({ onAkhiri, onTutup, onBeranda }: Pick<PropsLaciLive, 'onAkhiri' | 'onTutup' | 'onBeranda'>) {
  const [ditanya, aturDitanya] = useState(false);
  if (ditanya) return <TanyaAkhiri kelas="hp-laci-kaki" onBatal={() => aturDitanya(false)} onAkhiri={onAkhiri} />;
  return (
    <div className="hp-laci-kaki">
      <div>
        <button type="button" className="btn" onClick={onTutup}>
          {TEKS_HP.laciKembali}
        </button>
        {onBeranda && (
          <button type="button" className="btn" onClick={onBeranda}>
            <Ikon name="beranda" size={18} />
            {TEKS_HP.laciBeranda}
          </button>
        )}
      </div>
      <button type="button" className="btn bahaya" onClick={() => aturDitanya(true)}>
        Akhiri Live
      </button>
    </div>
  );
}

/** Browsers make no click of a tap beside a finger that is down already, as on a game's pedal. */
function klikJariKedua({ isPrimary, target, clientX, clientY }: PointerEvent) {
  // The first finger gets its click from the browser, and a second one from here would switch a
  // toggle back. A touch keeps the target it began on, so comparing it with the element under the
  // finger drops a tap that has slid away.
  if (isPrimary || document.elementFromPoint(clientX, clientY) !== target) return;
  // The events must bubble, since React listens at its root and not at the button.
  for (const jenis of ['mousedown', 'click']) target.dispatchEvent(new MouseEvent(jenis, { bubbles: true }));
}

/** The control room of a phone live, over the running game. */
export function LaciLive(props: PropsLaciLive) {
  // `tenggang` falls back to 30 seconds, which is used only in the note about waiting effects.
  const { cip, terbaca, ao, akhirSampai, mulaiAt, gift = 0, game = '', tenggang = 30, pesan, onTutup } = props;
  const { onPesan = () => {} } = props;
  // Both clocks read the time while rendering, so without a regular render they would stand still.
  pakaiDetik(true);
  const tirai = pakaiTirai(onTutup);
  // Null means that no end is pending, and only then may the reconnect button show, if the TikTok
  // live is not being read. With an end pending its text takes that place, and the button to keep
  // going joins it only during a countdown.
  const akhir = menungguAkhir(ao) ? teksAkhirOtomatis(ao, akhirSampai) : null;
  return (
    <div className="hp-laci-tirai" {...tirai} onPointerUp={klikJariKedua}>
      <div className="hp-laci" role="dialog" aria-label="Laci live">
        <span className="hp-lembar-gagang" aria-hidden="true" />
        <div className="hp-laci-kepala">
          <PilHp nada="live" titik>
            LIVE
          </PilHp>
          <b className="angka">{teksLamaBerjalan(mulaiAt)}</b>
          <span>{TEKS_HP.laciGift(formatAngka(gift), game)}</span>
        </div>
        <div className="hp-laci-isi">
          {cip.length > 0 && (
            <div className="hp-laci-cip">
              {cip.map(({ nada, teks }) => (
                <CipStatusHp key={teks} nada={nada}>
                  {teks}
                </CipStatusHp>
              ))}
            </div>
          )}
          {pesan && (
            <p className="hp-laci-pesan" role="status">
              {pesan}
            </p>
          )}
          {akhir ? (
            <div className="hp-laci-sambung">
              <p>{akhir.teks}</p>
              {akhir.hitung && <TombolTetapLanjut onPesan={onPesan} />}
            </div>
          ) : (
            !terbaca && (
              <div className="hp-laci-sambung">
                <TombolSambungUlang onPesan={onPesan} />
              </div>
            )
          )}
          <div>
            <BarisAturHp ikon={props.suara ? 'suara' : 'bisu'} judul="Suara game">
              <SakelarHp label="Suara game" on={props.suara} onChange={props.onSuara} />
            </BarisAturHp>
            <BarisAturHp ikon="komentar" judul="Komentar di layar" isi={TEKS_HP.komentarIsi(props.gameId)}>
              <SakelarHp label="Komentar di layar" on={props.komentar} onChange={props.onKomentar} />
            </BarisAturHp>
            <BarisAturHp ikon="kamera" judul="Gelembung wajah" isi={TEKS_HP.wajahIsi}>
              <SakelarHp label="Gelembung wajah" on={props.wajah} onChange={props.onWajah} />
            </BarisAturHp>
            <BarisAturHp ikon="kualitas" judul="Kualitas" kelas="hp-laci-kualitas">
              <SegmenHp
                label="Kualitas game"
                kelas="kecil"
                pilihan={KUALITAS_HP.map((satu) => [satu, LABEL_KUALITAS[satu]] as const)}
                nilai={props.kualitas}
                onPilih={props.onKualitas}
              />
            </BarisAturHp>
          </div>
          <p className="hp-laci-catatan">
            <Ikon name="jam" size={16} />
            {TEKS_HP.laciTunda(tenggang)}
          </p>
          <p className="hp-laci-catatan" aria-disabled="true">
            <Ikon name="terkunci" size={16} />
            {TEKS_HP.aturTerkunci}
          </p>
        </div>
        <KakiLaci {...props} />
      </div>
    </div>
  );
}
