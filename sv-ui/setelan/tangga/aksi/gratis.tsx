/*
 * Lets the streamer choose which action a like, follow or share triggers for each team. The card
 * shows one button per trigger and team; pressing it stores that pair as the target, which opens a
 * modal with the possible actions. A choice is written to the settings at once, and card and modal
 * both read it back from `d`, so neither holds a draft. The same pair and action can also be tried
 * out in the game.
 */
import './gratis.css';
import { useState } from 'react';
import { ambilMilik } from '../../../../sv-game/shared/bersih/saring';
import {
  AKSI_TANGGA,
  LIKE_TANGGA,
  pilihanKindGratis,
  RENTANG_ATURAN_TANGGA,
  type SetelanTangga,
  teksAksiTangga,
} from '../../../../sv-game/shared/tangga';
import { DAFTAR_TIM, type Tim } from '../../../../sv-game/shared/tim';
import { Ikon } from '../../../icons';
import { formatAngka } from '../../../inti/dasar/angka';
import { namaAksiTangga, teksAksiGratisTangga } from '../../../inti/model-game/baris-event';
import { Catatan, InputAngka, Modal } from '../../../kit';
import { ikatAturan } from '../../aturan/ikat';
import { PilihanKartu } from '../../kartu';
import { GambarAksi, KartuGratis, LABEL_GRATIS, type PemicuGratis, teksBintangTingkat } from '../../klasik';
import { gayaWarnaPapan } from '../../papan/logika';
import { ubahSetelanGame } from '../../toko';
import { TANGGA, TIM_TANGGA } from '../game';

/** From this tier on an action is too large for something as frequent as a like. */
const TINGKAT_LIKE_BESAR = 3;

/**
 * One free trigger of one team, the pair that addresses a single slot in `aksiGratis`.
 */
interface Sasaran {
  jenis: PemicuGratis;
  tim: Tim;
}

interface PropsAksiGratis extends Sasaran {
  d: SetelanTangga;
}

/**
 * Writes one slot and leaves the other trigger and team pairs alone. The callback must return the
 * settings after editing them.
 */
const ubahAksiGratisTangga = (jenis: PemicuGratis, tim: Tim, kind: string) =>
  ubahSetelanGame((d) => {
    d.join.aksiGratis[jenis][tim] = kind;
    return d;
  }, 'tangga');

/**
 * Sends no coins and names the trigger, so the test runs as a free action and not as a gift.
 */
const coba = (jenis: PemicuGratis, kind: string) => void TANGGA.uji.aksi(kind, 1, 0, jenis);

function TombolAksiGratisTangga({ d, jenis, tim, onBuka }: PropsAksiGratis & { onBuka: () => void }) {
  // Falsy when no action is chosen; the button still opens the modal then, but the test button is
  // disabled.
  const kind = d.join.aksiGratis[jenis][tim];
  const nama = namaAksiTangga(kind);
  const { judul, pendek, panah } = TIM_TANGGA[tim];
  return (
    <div className={`br-${tim}`}>
      <small className="kl-tim">
        {panah} Penonton {judul}
      </small>
      <button
        type="button"
        className="br-sisi tg-pilih"
        title="Pilih aksi"
        aria-label={`${LABEL_GRATIS[jenis]} penonton ${judul}: ${nama}. Pilih aksi`}
        onClick={onBuka}
      >
        <GambarAksi game={TANGGA} kind={kind} />
        <div>
          <b>{nama}</b>
          <small>{teksAksiGratisTangga(d, jenis, tim, kind)}</small>
        </div>
        <Ikon name="edit" size={16} />
      </button>
      <button
        type="button"
        className="btn ikon kecil hanya-pc"
        aria-label={`Coba ${LABEL_GRATIS[jenis]} ${pendek}`}
        title={kind ? `Coba: ${nama} (${judul})` : 'Tidak ada aksi'}
        disabled={!kind}
        onClick={() => coba(jenis, kind)}
      >
        <Ikon name="play" size={16} />
      </button>
    </div>
  );
}

function RincianPilihan({ d, jenis, kind }: Omit<PropsAksiGratis, 'tim'> & { kind: string }) {
  // No entry means the "no action" choice. It has to be dealt with first, since the lines below
  // take the entry apart.
  const aksi = ambilMilik(AKSI_TANGGA, kind);
  if (!aksi) {
    return (
      <span className="br-rincian">
        <span>Tanpa aksi</span>
        <b>{LABEL_GRATIS[jenis]} dari penonton tim ini tidak mendorong.</b>
        <span>Pilih ini bila hanya satu tim yang mendorong lewat {jenis}.</span>
      </span>
    );
  }
  // `khusus` marks the small like-only action. It has no gift to compare with, so its stars, coin
  // price and description are each replaced by a fixed text.
  const { khusus, tingkat, koin, desk } = aksi;
  return (
    <span className="br-rincian">
      <span className="br-bintang">{khusus ? 'Kecil · khusus like' : teksBintangTingkat(TANGGA, tingkat)}</span>
      <span className="kl-tim">
        <b>{teksAksiTangga(kind, 1, d)}</b> · {khusus ? 'angkanya di Aturan main' : `sama dengan gift ${koin} koin`}
      </span>
      <span>{khusus ? 'Hati kecil dari tepi layar, tanpa splash.' : desk}</span>
    </span>
  );
}

function ModalAksiGratisTangga({ d, jenis, tim, onTutup }: PropsAksiGratis & { onTutup: () => void }) {
  // Read from the settings on each render, so the marked card follows a saved choice. The footer's
  // finish button therefore only closes the modal.
  const terpilih = d.join.aksiGratis[jenis][tim];
  const penonton = `penonton ${TIM_TANGGA[tim].judul}`;
  // Likes get wider cards, a line on how many likes make one action, and a warning for large
  // actions. With `likeTiap` at 50, 100 likes from one viewer would run the action twice. The
  // warning starts at tier 3 and is skipped when no action is chosen, as there is no tier to read.
  const like = jenis === 'like';
  const footer = (
    <>
      <button type="button" className="btn kecil hanya-pc" disabled={!terpilih} onClick={() => coba(jenis, terpilih)}>
        <Ikon name="play" size={14} /> Coba di jendela game
      </button>
      <button type="button" className="btn utama ujung" onClick={onTutup}>
        Selesai
      </button>
    </>
  );
  return (
    <Modal
      title={`${LABEL_GRATIS[jenis]} · ${penonton}`}
      sub="Pilih aksi yang dijalankan untuk penonton tim ini. Tersimpan otomatis, juga saat live."
      width={900}
      kelas="br-modal"
      footer={footer}
      onClose={onTutup}
    >
      <div className={`sk-halaman br-${tim}`} style={gayaWarnaPapan(TANGGA.warna)}>
        <PilihanKartu
          label={`Aksi ${LABEL_GRATIS[jenis]} ${penonton}`}
          lebar={like ? 220 : 150}
          nilai={terpilih}
          onPilih={(kind) => ubahAksiGratisTangga(jenis, tim, kind)}
          pilihan={pilihanKindGratis(jenis, tim).map((kind) => ({
            id: kind,
            gambar: <GambarAksi game={TANGGA} kind={kind} besar />,
            nama: namaAksiTangga(kind),
            sub: <RincianPilihan d={d} jenis={jenis} kind={kind} />,
          }))}
        />
        <small className="sk-sub">
          Aksi dari like, follow & share tampil dengan splash kecil dan tidak memutar sinematik.
          {like && ` Tiap ${formatAngka(d.join.likeTiap)} like dari satu penonton = 1 kali aksi ini.`}
        </small>
        {like && terpilih && AKSI_TANGGA[terpilih].tingkat >= TINGKAT_LIKE_BESAR && (
          <Catatan tone="warn">
            Like datang sangat sering: aksi besar untuk like membuat host cepat sampai puncak atau tembok cepat jebol.
            Naikkan jumlah like per aksi bila perlu.
          </Catatan>
        )}
      </div>
    </Modal>
  );
}

/** The streamer chooses the action of each free trigger for each team, or none. */
export function KartuGratisTangga({ d }: { d: SetelanTangga }) {
  // Null keeps the modal closed. Only the pair is stored, not the action, so an open modal does
  // not show an outdated choice.
  const [sasaran, aturSasaran] = useState<Sasaran | null>(null);
  // The number of steps per like push matters only if a team uses the like-only action, so one
  // team is enough to show the field. When both teams use another action this is false, and React
  // renders nothing for it.
  const isianDorongan = DAFTAR_TIM.some((tim) => d.join.aksiGratis.like[tim] === LIKE_TANGGA[tim]) && (
    <span className="jajar">
      · dorongan like
      <InputAngka
        id="tgLikeTangga"
        label="Tangga per dorongan like"
        style={{ width: 80 }}
        {...ikatAturan(d.aturan, 'tangga', RENTANG_ATURAN_TANGGA).angka('likeTangga')}
      />
      tangga
    </span>
  );
  // Builds the contents for one trigger, which `KartuGratis` receives as a function. Only the like
  // gets the extra step field; each trigger gets one button per team, and that button sets the
  // target of the modal.
  const isi = (jenis: PemicuGratis) => ({
    nilai: jenis === 'like' ? '1 kali aksi pilihan' : 'aksi pilihan',
    kendali: jenis === 'like' && isianDorongan,
    bawah: (
      <div className="tg-gratis">
        {DAFTAR_TIM.map((tim) => (
          <TombolAksiGratisTangga key={tim} d={d} jenis={jenis} tim={tim} onBuka={() => aturSasaran({ jenis, tim })} />
        ))}
      </div>
    ),
  });
  return (
    <>
      <KartuGratis game={TANGGA} d={d} isi={isi} labelLike="Like per aksi" />
      {sasaran && <ModalAksiGratisTangga d={d} {...sasaran} onTutup={() => aturSasaran(null)} />}
    </>
  );
}
