/*
 * Draws a gift row of a two-team game and the dialog that edits it. Both pass the event through
 * `uraiBaris`, which yields its team, the wording of its action and a test run, so row and dialog
 * describe the event alike. Changes go straight to the store through `operasiBaris`, keyed by the
 * event's id; there is no draft to save or discard. In a game with `kolomKunci` the gift's price
 * decides the action, so the controls for choosing one give way to an explanation.
 */
import type { EventAturan } from '../../../../sv-game/shared/aturan/event';
import { gambarAksiGame } from '../../../inti/model-game/definisi';
import { teksPemicu } from '../../../inti/model-game/tanjakan';
import { Catatan, Sakelar, TombolYakin } from '../../../kit';
import {
  BarisGift,
  BlokGift,
  BlokTim,
  HargaPemicu,
  KisiAksiBaris,
  KotakKodeDonasi,
  ModalBaris,
  operasiBaris,
  type PropsBarisGift,
  TombolCoba,
  TombolIkon,
  UbinAksi,
} from '../../baris';
import { efekAksiKoin, PERAN_TIM, type PropsDuaTim, uraiBaris, WARNA_TIM } from './efek';

interface PropsBaris extends PropsDuaTim {
  e: EventAturan;
  onGantiGift: () => void;
}

type PropsBarisEventTim = PropsBaris & Pick<PropsBarisGift, 'utama' | 'seret'> & { onEdit: () => void };

/**
 * When a locked row's price buys several actions, the picture shows the first of them while `nama`
 * lists them all. A like is drawn with a count of 1 whatever its `n`. Duplicating is offered just
 * where the action can be chosen freely.
 */
export function BarisEventTim(props: PropsBarisEventTim) {
  const { def, e, utama, seret, onGantiGift, onEdit } = props;
  const { tim, pertama, nama, efek, coba } = uraiBaris(props, e);
  return (
    <BarisGift
      game={def.id}
      e={e}
      tim={tim}
      utama={utama}
      seret={seret}
      labelSakelar="Event menyala"
      gift={{
        title: 'Klik untuk mengganti gift',
        onClick: onGantiGift,
        nama: teksPemicu(e.pemicu),
        sub: <HargaPemicu pemicu={e.pemicu} />,
      }}
      aksi={{
        title: def.kolomKunci ? 'Aksi mengikuti harga gift' : 'Klik untuk memilih aksi',
        onClick: onEdit,
        gambar: <UbinAksi src={gambarAksiGame(def, pertama.kind)} n={pertama.kind === 'like' ? 1 : pertama.n} />,
        nama,
        sub: efek,
      }}
    >
      <TombolIkon ikon="edit" title="Edit" label="Edit aksi" onClick={onEdit} />
      <TombolCoba onClick={coba} />
      {!def.kolomKunci && (
        <TombolIkon ikon="copy" title="Gandakan" onClick={() => operasiBaris(def.id).gandakan(e.id)} />
      )}
    </BarisGift>
  );
}

/**
 * Pads with hollow stars up to `skala`: tier 3 on a scale of 5 gives ★★★☆☆. The cap keeps the
 * second repeat count from going negative, which would throw. Screen readers skip the stars
 * because the card also states the tier in words.
 */
function Bintang({ tingkat, skala }: { tingkat: number; skala: number }) {
  const isi = Math.min(tingkat, skala);
  const kosong = '☆'.repeat(skala - isi);
  return (
    <span className={skala > 5 ? 'rapat' : undefined} aria-hidden="true">
      {'★'.repeat(isi)}
      {skala > 5 ? <i>{kosong}</i> : kosong}
    </span>
  );
}

export function EditorEventTim(props: PropsBaris & { onTutup: () => void }) {
  const { def, e, onGantiGift, onTutup } = props;
  const { tim, nama, efek, coba } = uraiBaris(props, e);
  const operasi = operasiBaris(def.id);
  // Taken over all actions of the game, so that both teams' cards share one scale of at least 5.
  // The default of 0 matters: one undefined tier would make the maximum NaN.
  const skala = Math.max(5, ...Object.values(def.AKSI).map(({ tingkat = 0 }) => tingkat));
  const kartu = def.AKSI_TIM[tim].map((kind) => {
    const { label, tingkat, koin, desk } = def.AKSI[kind];
    // The effect is worked out for this row's own gift price, while `koin` in the text below is
    // the price that the action suits. An action without a tier gets no stars and is labelled as
    // an extra choice.
    return {
      kind,
      gambar: gambarAksiGame(def, kind),
      nama: label,
      bintang: tingkat ? <Bintang tingkat={tingkat} skala={skala} /> : null,
      efek: efekAksiKoin(props, kind, e.pemicu.koin),
      baris: [tingkat ? `Tingkat ${tingkat} · cocok untuk gift ${koin} koin` : 'Pilihan tambahan', desk],
    };
  });
  const kaki = (
    <>
      <span className="jajar">
        <Sakelar on={e.on} label="Event menyala" onChange={(on) => operasi.ubah(e.id, () => ({ on }))} />
        <small>Event menyala</small>
      </span>
      <TombolYakin
        class="btn kecil bahaya"
        confirmText="Klik lagi untuk menghapus"
        onConfirm={() => {
          // The page looks the edited row up by id, so the dialog would vanish with its row;
          // closing also clears the id that the page remembers.
          operasi.hapus(e.id);
          onTutup();
        }}
      >
        Hapus gift ini
      </TombolYakin>
    </>
  );
  // Picking the other team replaces the action with that side's default kind. The donation code
  // box needs an unlocked game, and appears unless `donasiKode` is explicitly false.
  return (
    <ModalBaris
      game={def.id}
      e={e}
      tim={tim}
      title={`Edit aksi · ${teksPemicu(e.pemicu)}`}
      sub={`${def.kolomKunci ? '' : 'Klik gambar untuk memilih. '}Tersimpan otomatis, juga saat live.`}
      width={1060}
      warna={WARNA_TIM}
      tanpaJumlah={def.kolomKunci}
      onCoba={coba}
      onTutup={onTutup}
      kaki={kaki}
    >
      <BlokGift
        e={e}
        judul="PEMICU"
        nama={teksPemicu(e.pemicu)}
        sub={<HargaPemicu pemicu={e.pemicu} />}
        onGanti={onGantiGift}
        ket={`Pengirim gift ini masuk ${def.TIM[tim].judul.toLowerCase()}`}
      />
      {!def.kolomKunci && def.donasiKode !== false && (
        <KotakKodeDonasi
          game={def.id}
          e={e}
          koin={e.pemicu.koin}
          idHarga={`tnHargaEdit${e.id}`}
          satuan=" (Rp)"
          ket={(aksi) =>
            `Penonton menulis #kode di pesan donasi; tiap kelipatan harga = ${aksi} (harga bebas, mis. Rp100), sisanya lewat tangga gift.`
          }
        />
      )}
      <BlokTim
        judul="AKSI"
        tim={tim}
        label={(sisi) => def.TIM[sisi].judul + (def.panduanGift === false ? '' : ` · ${PERAN_TIM[sisi]}`)}
        onPilih={(sisi) => operasi.ubahAksi(e.id, { kind: def.TIM[sisi].bawaan })}
      />
      {def.kolomKunci ? (
        <Catatan>
          Aksi gift ini mengikuti harganya: <b>{nama}</b> ({efek}). Kolom tim hanya memilih tim pengirim; gift lain
          mendorong lewat Tangga gift.
        </Catatan>
      ) : (
        <KisiAksiBaris game={def.id} e={e} kartu={kartu} />
      )}
    </ModalBaris>
  );
}
