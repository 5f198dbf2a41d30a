/*
 * Builds the page where a streamer sets which gift triggers which action in a two-team game.
 * `HalamanAksiGameDuaTim` loads the settings and passes the document through `Isi` to
 * `KolomKeduaTim`, which sorts the events into a column per team. That component also remembers
 * which row is being edited and what the gift picker is for; rows and editor just call back to it.
 * Edits go to the store, and the page is drawn again from the new document.
 */
import './dua-tim.css';
import { useState } from 'react';
import { keRekam } from '../../../../sv-game/shared/bersih/saring';
import type { Tim } from '../../../../sv-game/shared/tim';
import { ambilDefinisiGame, type DefinisiGame, type DokumenGame } from '../../../inti/model-game/definisi';
import { pakaiKeadaan } from '../../../inti/toko';
import { BarisSetelan, Catatan, InputAngka, Kartu, KepalaHalaman, TombolYakin } from '../../../kit';
import { angkaJoin } from '../../aturan/ikat';
import { KisiKolomTim, KolomTim, operasiBaris, PilihGiftBaris, type SasaranGift } from '../../baris';
import { BilahBawaanAdmin } from '../../bersama/bawaan-admin';
import { BelumDimuat } from '../../bersama/belum-dimuat';
import { pakaiSeretUrut } from '../../bersama/seret-urut';
import { teksSimpan } from '../../bersama/teks-simpan';
import type { PropsGameRute } from '../../rute/halaman';
import { kembalikanBawaan, pakaiSetelanGame, samaDenganBawaan } from '../../toko';
import { cobaGabungTim } from '../../toko/coba';
import { BarisEventTim, EditorEventTim } from './baris';
import { PERAN_TIM, type PropsDuaTim, teksMasukTim, WARNA_TIM } from './efek';
import { BagianGratisTim } from './gratis';
import { KartuCaraMainTim, RingkasanDonasi, RingkasanTanggaGift } from './ringkasan';

/** The name of a team's panel in the overlay, where the streamer or the game has one. */
function namaPanel(def: DefinisiGame, dokumen: DokumenGame | null, tim: Tim): string | undefined {
  // The left panel belongs to "maju" and the right one to "mundur". A stored value that isn't a
  // string is passed over for the game's own title; if that is missing too, callers fall back to
  // `PERAN_TIM`.
  const milik = keRekam(dokumen?.overlay.ph)[tim === 'maju' ? 'kiri' : 'kanan'];
  return typeof milik === 'string' ? milik : def.judulPanel?.[tim];
}

function KolomKeduaTim(game: PropsDuaTim) {
  const { def, dokumen } = game;
  // Holds the id and not the event, so the editor shows the row's current state after every change
  // and disappears once the row is deleted.
  const [idEdit, aturEdit] = useState('');
  // What the gift picker will do: `{ gol }` adds a row to that team, `{ id }` replaces the gift of
  // an existing row, and null keeps it closed.
  const [sasaran, aturSasaran] = useState<SasaranGift | null>(null);
  const seret = pakaiSeretUrut(operasiBaris(def.id).pindah);
  // A locked row's split follows the gift list's price, which may arrive later.
  pakaiKeadaan(({ gifts }) => gifts);
  // Where the game has no gift guide, the order of rows carries no meaning here: none can be
  // dragged and none is marked as the main one.
  const berurut = def.panduanGift !== false;
  const diedit = dokumen.events.find(({ id }) => id === idEdit);
  const nama = (tim: Tim) => def.TIM[tim].judul.toLowerCase();

  function kolom(tim: Tim) {
    const { judul, sub } = def.TIM[tim];
    // Filtering keeps the document's order, so index 0 is the team's first event. Rows that are
    // switched off stay in the list and are counted in `jumlah`.
    const baris = dokumen.events.filter((e) => def.timBaris(e) === tim);
    return (
      <KolomTim
        key={tim}
        tim={tim}
        label={judul}
        judul={
          <>
            {judul} <span className="br-lencana">{namaPanel(def, dokumen, tim) ?? PERAN_TIM[tim].toUpperCase()}</span>
          </>
        }
        sub={sub}
        jumlah={baris.length}
        gabung={
          <>
            Kirim gift mana pun di kolom ini = <b>masuk {judul}</b> (pindah kalau dari tim lain)
          </>
        }
        onCobaGabung={def.kartuGabung === false ? undefined : () => void cobaGabungTim(def.id, tim)}
        nama={nama(tim)}
        onTambah={() => aturSasaran({ gol: tim })}
        bawah={<BagianGratisTim {...game} tim={tim} />}
      >
        {baris.map((e, i) => (
          <BarisEventTim
            key={e.id}
            {...game}
            e={e}
            utama={berurut && i === 0}
            seret={berurut ? seret : undefined}
            onGantiGift={() => aturSasaran({ id: e.id })}
            onEdit={() => aturEdit(e.id)}
          />
        ))}
      </KolomTim>
    );
  }

  // The editor stays open while the picker is used from it, as the two have separate state; once
  // the gift is replaced, the same row is shown with its new trigger.
  return (
    <>
      <KisiKolomTim warna={WARNA_TIM}>{def.GOLONGAN.map(kolom)}</KisiKolomTim>
      {diedit && (
        <EditorEventTim
          {...game}
          e={diedit}
          onGantiGift={() => aturSasaran({ id: idEdit })}
          onTutup={() => aturEdit('')}
        />
      )}
      <PilihGiftBaris game={def.id} sasaran={sasaran} namaTim={nama} onTutup={() => aturSasaran(null)} />
    </>
  );
}

/**
 * The route's sub-part "donasi" opens the donation summary straight away. The closing note on how
 * viewers get a team is the game's own text if it has one, otherwise one composed from the
 * triggers in `join`.
 */
function Isi({ bagian, ...game }: PropsDuaTim & { bagian: string | undefined }) {
  const { def, dokumen } = game;
  return (
    <>
      <KartuCaraMainTim {...game} />
      {def.kolomKunci && def.ketKunci && <Catatan>{def.ketKunci}</Catatan>}
      <KolomKeduaTim {...game} />
      <KisiKolomTim warna={WARNA_TIM}>
        <RingkasanTanggaGift {...game} />
        <RingkasanDonasi {...game} buka={bagian === 'donasi'} />
      </KisiKolomTim>
      <Kartu>
        <BarisSetelan
          title="Jeda pindah tim lewat komentar"
          note="Gift dari kolom tim lain selalu langsung memindahkan. Pindah lewat komentar baru bisa setelah sekian detik sejak gabung, supaya tidak bolak-balik. 0 = bebas pindah."
        >
          <InputAngka
            id="tnPindah"
            label="Jeda pindah tim lewat komentar (detik)"
            {...angkaJoin(dokumen.join, def.id, 'pindahJeda')}
          />
        </BarisSetelan>
        <Catatan>{def.catatanTim ?? teksMasukTim(def, dokumen.join)}</Catatan>
      </Kartu>
    </>
  );
}

/** The page "Aksi game" of a two-team game that has none of its own: gift rows in a column for each team. */
export function HalamanAksiGameDuaTim({ game, route }: PropsGameRute) {
  // Has to run before the early return below, since React needs the same hooks in the same order
  // on every render. `data` is empty until the settings arrive, which `namaPanel` allows for.
  const { data, error, simpan } = pakaiSetelanGame(game.id);
  const def = ambilDefinisiGame(game.id);
  if (!def) return null;
  const bawaan = samaDenganBawaan(data, def.id);
  const panel = def.GOLONGAN.map((tim) => namaPanel(def, data, tim) ?? PERAN_TIM[tim]).join(' & ');
  // The badge and the reset button wait for the data, and the button appears just when the
  // settings differ from the defaults. Keying `Isi` by game id remounts it on a change of game, so
  // an open editor or picker doesn't carry over to another game's rows.
  return (
    <div className="sk-halaman">
      <KepalaHalaman
        crumb={`${game.name} › Permainan › Aksi game`}
        title="Aksi game"
        sub="Penonton bermain dalam dua tim. Gift di kolom sebuah tim menjalankan aksinya dan memasukkan pengirim ke tim itu; gift lain mendorong lewat Tangga gift. Berlaku langsung, juga saat live."
      >
        {data && (
          <span className={bawaan ? 'pil-status' : 'pil-status dt-diubah'}>
            {bawaan ? `BAWAAN ${def.VERSI_BAWAAN}` : 'SUDAH DIUBAH'}
          </span>
        )}
        {data && !bawaan && (
          <TombolYakin
            class="btn kecil"
            confirmText="Klik lagi: kembali ke bawaan"
            onConfirm={() => kembalikanBawaan(def.id)}
          >
            Kembalikan ke bawaan
          </TombolYakin>
        )}
      </KepalaHalaman>
      <BilahBawaanAdmin id={def.id} />
      {data ? (
        <Isi key={def.id} def={def} dokumen={data} bagian={route.sub} />
      ) : (
        <BelumDimuat error={error} apa="aksi game" />
      )}
      <small className="sk-sub">
        {def.panduanGift !== false && `Seret ⋮⋮ untuk mengurutkan · urutan ini juga dipakai overlay ${panel} · `}
        {teksSimpan(simpan)}
      </small>
    </div>
  );
}
