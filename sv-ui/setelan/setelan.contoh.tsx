/*
 * Mounts the settings widgets in small scenes outside the app, with local state in place of a
 * saved document. mainkan draws one scene by its name; the widgets then report into the shared
 * list `catatan` or change the scene's state, and `toast` reads the messages from the app's store.
 * A test has to use the same module instance for all three, since the list and the store live in
 * it.
 */
import '../styles/app.css';
import { type ReactNode, useEffect, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { DAFTAR_TIM } from '../../sv-game/shared/tim';
import { DEFINISI_GAME, gambarAksiGame } from '../inti/model-game/definisi';
import { teksMeterZombi } from '../inti/model-game/zombi';
import { ambilKeadaan } from '../inti/toko';
import { pakaiLompatBagian } from './bersama/lompat';
import { pakaiSeretUrut } from './bersama/seret-urut';
import { KotakSiapLive } from './bersama/siap-live';
import { BagianKartu, GridAngka, GridSaklar, KartuAngka, PilihanKartu, SaklarKartu } from './kartu';
import { EditorPapanGift } from './papan';

// Scenes that a browser test plays. What the widgets report stands in `catatan`.

export const catatan: unknown[] = [];
/**
 * The arguments of one call become one entry: a report of 'jendela' and 'pcJendela' is stored as a
 * single pair. `void` drops the new length that push returns.
 */
const catat = (...isi: unknown[]) => void catatan.push(isi);
export const toast = () => ambilKeadaan().toasts.map(({ text }) => text);

const { zombi } = DEFINISI_GAME;
const gambar = (kind: string) => gambarAksiGame(zombi, kind);

/**
 * The door's strength starts as the text '1000' while the choices have number ids, so the scene
 * also covers a value that matches its choice only after conversion. The second switch shows the
 * reverse of the first, as both hang on the one state `on`.
 */
function Kartu() {
  const [hp, aturHp] = useState<string | number>('1000');
  const [laju, aturLaju] = useState(1.4);
  const [on, aturOn] = useState(true);
  return (
    <>
      <BagianKartu ikon="shield" judul="Pintu" info="Seberapa kuat pintu dapur menahan zombi sebelum jebol.">
        <PilihanKartu
          label="HP pintu"
          nilai={hp}
          pilihan={[
            { id: 500, nama: 'Cepat', gambar: gambar('esteh') },
            { id: 1000, nama: 'Biasa', sub: 'Bawaan', gambar: { ikon: 'shield', teks: '1.000' } },
            { id: 2000, nama: 'Lama', gambar: zombi.AKSI_TIM.mundur.map(gambar) },
          ]}
          contain
          onPilih={(id) => {
            // Reports the choice and also applies it, since the marked card follows `hp`.
            catat(id);
            aturHp(id);
          }}
        />
        <GridAngka>
          <KartuAngka
            nama="Laju"
            value={laju}
            min={1}
            max={1.7}
            step={0.2}
            satuan="m/dtk"
            desimal
            onCommit={aturLaju}
          />
        </GridAngka>
        <GridSaklar>
          <SaklarKartu nama="Adu kuat" gambar={gambar('cabai')} contain on={on} onChange={aturOn} />
          <SaklarKartu
            nama="Tanda otomatis"
            ket="Label kecil di bawah tenaga."
            ikon="bolt"
            on={!on}
            onChange={(nyala) => aturOn(!nyala)}
          />
        </GridSaklar>
      </BagianKartu>
      <KotakSiapLive
        r={{
          items: [
            { key: 'server', label: 'Server', ok: true, level: 'wajib', action: { label: 'Sambungkan', to: 'akun' } },
            {
              key: 'pcJendela',
              label: 'Jendela game',
              ok: false,
              level: 'wajib',
              action: { label: 'Buka', to: 'jendela' },
            },
            { key: 'harga', label: 'Harga gift', ok: false, level: 'saran', note: 'Belum ada gift murah.' },
          ],
        }}
        onGo={catat}
      />
    </>
  );
}

function Papan() {
  const [papan, aturPapan] = useState(zombi.setelanBawaan().papan);
  // Pairs of team and actions, which Object.fromEntries below turns into a catalogue keyed by
  // team.
  const kolom = DAFTAR_TIM.map((tim) => [
    tim,
    zombi.AKSI_TIM[tim].map((kind) => ({ nama: zombi.AKSI[kind].label, gambar: gambar(kind) })),
  ]);
  return (
    <EditorPapanGift
      papan={papan}
      katalog={Object.fromEntries(kolom)}
      namaTim={{ maju: 'Tim Lapar', mundur: 'Tim Kebun' }}
      efek={(tim, i) => teksMeterZombi(null, tim, papan.koin[i])}
      onUbah={aturPapan}
      onCoba={catat}
    />
  );
}

/** A section that comes late, as one does that waits for its data. */
function Lompat() {
  const [ada, aturAda] = useState(false);
  // The third argument of setTimeout is handed to aturAda, so the section appears after 300 ms.
  // `void` keeps the timer's id from being returned to React, which accepts only a cleanup
  // function or nothing.
  useEffect(() => void setTimeout(aturAda, 300, true), []);
  pakaiLompatBagian('donasi', { donasi: 'tujuan' });
  return (
    <div style={{ paddingBottom: 2000 }}>
      <div className="kontrol-jump" style={{ height: 40, marginBottom: 1500 }} />
      {ada && <BagianKartu id="tujuan" judul="Donasi" />}
    </div>
  );
}

function Seret() {
  const { props } = pakaiSeretUrut(catat);
  // A row's group is the first letter of its id: a1 and a2 belong together, b1 stands alone. Drops
  // are only reported, so the rows keep their order.
  return ['a1', 'a2', 'b1'].map((id) => (
    <p key={id} style={{ height: 60 }} {...props(id, id[0])}>
      {id}
    </p>
  ));
}

/**
 * The two jump scenes differ in what scrolls: the document itself in lompatHp, a box 500 px high
 * in lompatPc. Only the scene that mainkan renders is mounted, so the other one's timer does not
 * run.
 */
const ADEGAN: Record<string, ReactNode> = {
  kartu: <Kartu />,
  papan: <Papan />,
  seret: <Seret />,
  lompatHp: <Lompat />,
  lompatPc: (
    <div className="main" style={{ height: 500, overflow: 'auto' }}>
      <Lompat />
    </div>
  ),
};

export function mainkan(adegan: string): void {
  const wadah = Object.assign(document.createElement('div'), { className: 'sk-halaman' });
  createRoot(document.body.appendChild(wadah)).render(ADEGAN[adegan]);
}
