/*
 * Leads a new streamer through two set-up screens: linking a TikTok channel, then granting what
 * the phone needs for a live. Answers that must last are written through the helpers of
 * `tanda-hp`, while the state of permissions lives in the screen and is asked from the phone.
 * Neither screen forces anything: the first can be put off and the second finished with
 * permissions still denied.
 */
import './mulai.css';
import { useEffect, useState } from 'react';
import { adaJembatanHp, judulAplikasi } from '../../host/info-hp';
import { Ikon, Maskot, type PoseMaskot } from '../../icons';
import { buatRuteHp, tentukanLayarAwal } from '../../inti/rute';
import { pakaiKeadaan } from '../../inti/toko';
import { KelolaChannel } from '../../kit/channel-tiktok';
import { KartuHp, KepalaHp, SegmenHp } from '../../kit/hp';
import { KotakPesan } from '../../kit/hp/catatan-kecil';
import { bukaRute } from '../../kit/hp/navigasi';
import { TEKS_HP } from '../../teks/teks-hp';
import { cobaPanggilPonsel, type DataPerintah, type HasilPerintah } from '../host/jembatan-ponsel';
import {
  hpSudahSiap,
  type JawabanGameSeluler,
  jawabanGameSeluler,
  simpanJawabanGameSeluler,
  tandaiHpSiap,
  tandaiTiktokDilewati,
} from './tanda-hp';

// The two questions after the first sign-in: which TikTok channel, and whether the phone lets a live run on.

const Pembuka = ({ pose, isi }: { pose: PoseMaskot; isi: string }) => (
  <div className="hp-mulai-pembuka">
    <Maskot pose={pose} size={88} alt="" segera />
    <p>{isi}</p>
  </div>
);

// ---------------------------------------------------------------- TikTok

const PILIHAN_GAME_SELULER = [
  ['ada', 'Ada'],
  ['tidak', 'Tidak ada'],
  ['belum', 'Belum tahu'],
] as const;

/**
 * Keyed by the answer type, so a new answer does not compile until it has a text here.
 */
const TEKS_GAME_SELULER: Readonly<Record<JawabanGameSeluler, string>> = {
  ada: TEKS_HP.gameSelulerAda,
  tidak: TEKS_HP.gameSelulerTidak,
  belum: TEKS_HP.gameSelulerBelum,
};

export function LayarTiktokHp() {
  // Account, channel and handle may each be missing; that and an empty handle count as not linked,
  // which offers "Nanti saja" in place of "Lanjut".
  const terhubung = pakaiKeadaan(({ me }) => Boolean(me?.tiktok?.handle));
  const [jawaban, aturJawaban] = useState(jawabanGameSeluler);

  // The empty value is in the type because the control shows it before the first answer. It is
  // ignored here, so an answer can be changed but not taken back.
  const jawab = (baru: JawabanGameSeluler | '') => {
    if (!baru) return;
    // The state updates the screen now; the stored copy fills the control on the next visit.
    aturJawaban(baru);
    simpanJawabanGameSeluler(baru);
  };
  // Reads the set-up mark at the click, not at render, so the next screen is chosen by its present
  // value.
  const lanjut = () => bukaRute(tentukanLayarAwal({ verified: true, siap: hpSudahSiap() }));
  // The mark is set before the next route is worked out, so whatever reads it from then on already
  // finds it. It belongs to the browsing session, not to the account.
  const lewati = () => {
    tandaiTiktokDilewati();
    lanjut();
  };
  // The way back exists only once a channel is linked; during the first set-up the header offers
  // none.
  return (
    <>
      <KepalaHp judul={TEKS_HP.tiktokJudul} kembali={terhubung ? buatRuteHp('akun') : undefined} gaya="sub" />
      <main className="hp-isi hp-mulai">
        <Pembuka pose="ide" isi={TEKS_HP.tiktokIsi} />
        <KartuHp>
          <KelolaChannel big id="hpTt" />
          <button type="button" className="btn" onClick={() => void cobaPanggilPonsel('bukaTikTok')}>
            <Ikon name="tautan-luar" size={18} />
            Buka TikTok
          </button>
        </KartuHp>
        <KartuHp judul={TEKS_HP.gameSelulerTanya}>
          <p className="redup">{TEKS_HP.gameSelulerCara}</p>
          <SegmenHp<JawabanGameSeluler | ''>
            label={TEKS_HP.gameSelulerTanya}
            kelas="aksen"
            pilihan={PILIHAN_GAME_SELULER}
            nilai={jawaban}
            onPilih={jawab}
          />
          {jawaban && (
            <KotakPesan nada={jawaban === 'tidak' ? 'awas' : 'ok'} role="status">
              {TEKS_GAME_SELULER[jawaban]}
            </KotakPesan>
          )}
        </KartuHp>
        <div className="hp-mulai-kaki">
          {terhubung ? (
            <button type="button" className="btn utama besar" onClick={lanjut}>
              Lanjut
            </button>
          ) : (
            <button type="button" className="btn besar" onClick={lewati}>
              Nanti saja
            </button>
          )}
        </div>
      </main>
    </>
  );
}

// ---------------------------------------------------------------- set-up

/** "" = not asked yet. */
export type StatusIzin = NonNullable<HasilPerintah<'izin'>['status']> | '';

/**
 * The empty status has no text because the row leaves out the status line until something is
 * known.
 */
const TEKS_STATUS_IZIN: Readonly<Record<Exclude<StatusIzin, ''>, string>> = {
  diizinkan: 'Sudah diizinkan',
  ditolak: 'Belum diizinkan',
  ditolak_tetap: 'Ditolak. Buka pengaturan HP untuk mengizinkan.',
};

export interface PropsBarisIzinHp {
  ikon: string;
  judul: string;
  isi: string;
  /**
   * Decides which buttons show: none for 'diizinkan', only the settings for 'ditolak_tetap', and
   * both for 'ditolak' or an empty status, as far as their handlers are given.
   */
  status: StatusIzin;
  /**
   * Leaving out a handler removes its button. In a browser the camera row has neither and is
   * information only.
   */
  onIzin?: () => void;
  onAtur?: () => void;
  opsional?: boolean;
}

/** One permission with the ways to grant it. */
function BarisIzinHp({ ikon, judul, isi, status, onIzin, onAtur, opsional = false }: PropsBarisIzinHp) {
  const boleh = status === 'diizinkan';
  return (
    <KartuHp kelas="hp-izin">
      <span className={`hp-baris-ikon ${boleh ? 'ok' : ''}`}>
        <Ikon name={boleh ? 'cek' : ikon} size={22} />
      </span>
      <div className="hp-izin-teks">
        <b>
          {judul}
          {opsional && <small className="hp-pil nada-redup">opsional</small>}
        </b>
        <p>{isi}</p>
        {status && (
          <p className={`hp-izin-status ${boleh ? 'ok' : ''}`} role="status">
            {TEKS_STATUS_IZIN[status]}
          </p>
        )}
        {!boleh && (onIzin || onAtur) && (
          <div className="jajar">
            {onIzin && status !== 'ditolak_tetap' && (
              <button type="button" className="btn utama kecil" onClick={onIzin}>
                Izinkan
              </button>
            )}
            {onAtur && (
              <button type="button" className="btn kecil" onClick={onAtur}>
                Buka pengaturan
              </button>
            )}
          </div>
        )}
      </div>
    </KartuHp>
  );
}

/**
 * Taken from the phone command itself, so the record of permissions below must have a key for each
 * kind the command knows.
 */
type JenisIzin = DataPerintah<'izin'>[0]['jenis'];

/**
 * The result is dropped: a visit to the settings does not change the status a row shows.
 */
const bukaPengaturan = (jenis: DataPerintah<'pengaturan'>[0]['jenis']) =>
  void cobaPanggilPonsel('pengaturan', { jenis });

/** The phone's settings open through the phone host only. */
const aturDiHost = (jenis: DataPerintah<'pengaturan'>[0]['jenis']) =>
  adaJembatanHp ? () => bukaPengaturan(jenis) : undefined;

/**
 * The tick means that the settings were opened from here, not that the restriction was lifted; the
 * phone is not asked. It is plain state and starts anew with the screen.
 */
function BarisBaterai() {
  const [dibuka, aturDibuka] = useState(false);
  const buka = () => {
    aturDibuka(true);
    bukaPengaturan('baterai');
  };
  return (
    <KartuHp kelas="hp-izin">
      <span className={`hp-baris-ikon ${dibuka ? 'ok' : ''}`}>
        <Ikon name={dibuka ? 'cek' : 'baterai'} size={22} />
      </span>
      <div className="hp-izin-teks">
        <b>Baterai tanpa batasan</b>
        <p>{TEKS_HP.siapBaterai(judulAplikasi())}</p>
        <p>{TEKS_HP.siapBateraiXiaomi}</p>
        {adaJembatanHp && (
          <div className="jajar">
            <button type="button" className="btn kecil" onClick={buka}>
              Buka pengaturan baterai
            </button>
          </div>
        )}
      </div>
    </KartuHp>
  );
}

export function LayarSiapHp() {
  // Both start as not asked, so no row claims a refusal before the phone has answered.
  const [izin, aturIzin] = useState<Record<JenisIzin, StatusIzin>>({ notifikasi: '', kamera: '' });

  // Asks once, when the screen appears. The answer can only raise a row to 'diizinkan'; anything
  // else keeps the old value, so a late answer does not wipe out the 'ditolak' that a request made
  // meanwhile has set.
  useEffect(() => {
    void cobaPanggilPonsel('status').then((status) =>
      aturIzin((lama) => ({
        notifikasi: status?.izinNotif === true ? 'diizinkan' : lama.notifikasi,
        // A browser asks for the camera only when it is used.
        kamera: adaJembatanHp && status?.izinKamera === true ? 'diizinkan' : lama.kamera,
      })),
    );
  }, []);

  async function minta(jenis: JenisIzin) {
    const jawaban = await cobaPanggilPonsel('izin', { jenis });
    // No answer counts as 'ditolak', which keeps the button for another try. Building on `lama`
    // preserves the other permission when two requests overlap.
    aturIzin((lama) => ({ ...lama, [jenis]: jawaban?.status ?? 'ditolak' }));
  }
  // Marks the set-up as done whatever the permissions say. From then on this screen has a way back
  // to the help screen.
  const selesai = () => {
    tandaiHpSiap(true);
    bukaRute(buatRuteHp('beranda'));
  };
  return (
    <>
      <KepalaHp judul={TEKS_HP.siapJudul} kembali={hpSudahSiap() ? buatRuteHp('bantuan') : undefined} gaya="sub" />
      <main className="hp-isi hp-mulai">
        <Pembuka pose="aman" isi={TEKS_HP.siapIsi} />
        <BarisIzinHp
          ikon="notifikasi"
          judul="Notifikasi"
          isi={TEKS_HP.siapNotif}
          status={izin.notifikasi}
          onIzin={() => minta('notifikasi')}
          onAtur={aturDiHost('notifikasi')}
        />
        <BarisIzinHp
          ikon="video"
          judul="Kamera"
          isi={TEKS_HP.siapKamera}
          status={izin.kamera}
          onIzin={adaJembatanHp ? () => minta('kamera') : undefined}
          onAtur={aturDiHost('aplikasi')}
          opsional
        />
        <BarisBaterai />
        <div className="hp-mulai-kaki">
          <button type="button" className="btn utama besar" onClick={selesai}>
            Selesai
          </button>
        </div>
      </main>
    </>
  );
}
