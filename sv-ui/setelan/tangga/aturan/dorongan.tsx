/*
 * Shows the push section of the tangga rules page: the list of tiers, the rate and like fields,
 * and the cutscene choice. The version decides where a tier comes from: melayang tiers carry the
 * prices on the document's board, classic ones come from fixed constants. A rate that is still
 * being typed is held in local state and replaces the saved one when the tier table is built, so
 * the strip, the table, the MENGUASAI text and the field's own examples change together. The
 * cutscene part reads the document directly and does not depend on that draft.
 */
import { useState } from 'react';
import { jepit } from '../../../../sv-game/shared/bersih/saring';
import {
  fmtJam,
  KOIN_TINGKAT_TANGGA,
  LAJU_MAKS_M,
  RENTANG_ATURAN_TANGGA,
  type SetelanTangga,
  SINEMA_WAKTU,
  SINEMATIK,
  TINGKAT_KUASAI_M,
  TINGKAT_SINEMA_M,
} from '../../../../sv-game/shared/tangga';
import { formatAngka, formatDesimal } from '../../../inti/dasar/angka';
import { ikatAturan } from '../../aturan';
import { BagianKartu, BagianLanjut, GridAngka, InfoTanya, PilihanKartu, StripGambar } from '../../kartu';
import { Tabel } from '../../klasik/tabel';
import { detikGiftTangga, JEDA_SINEMA, type TingkatTangga, tingkatKlasik, tingkatMelayangDok } from '../tingkat';
import { AngkaTangga, foto, fotoAksi, type PropsBagianAturan } from './bersama';

const INFO_DORONGAN =
  'Nilai tiap tingkat tetap untuk dua tim. Dorongan mengalir selama lamanya. Gift beruntun untuk aksi yang sama antre: yang berikutnya mulai saat yang berjalan selesai. Antrean yang panjang mengalir lebih cepat. Aksi berbeda berjalan bersamaan dan dijumlah, dua kubu bersamaan = ADU KUAT. Arahkan kursor ke gambar untuk rinciannya.';

/**
 * The keys are the ids listed in SINEMATIK. The cards are built by looking each id up here, so a
 * new mode needs an entry here and a text in teksSinematik.
 */
const RUPA_SINEMATIK = {
  penuh: { nama: 'Penuh', gambar: foto('splash') },
  singkat: { nama: 'Singkat', gambar: foto('duel') },
  mati: { nama: 'Mati', gambar: { ikon: 'stop', teks: 'Mati' } },
};

/** `gift` names the gifts that play a cutscene: "100 koin ke atas". */
function teksSinematik(gift: string, { papan }: SetelanTangga, melayang: boolean) {
  // The melayang text quotes the board price of the first MENGUASAI tier. Tier numbers start at 1
  // and the price list at 0, hence the minus one.
  const momen = melayang
    ? `Roket Langit / Naga Merah, mulai ${formatAngka(papan.koin[TINGKAT_KUASAI_M - 1])} koin tokoh aksinya sendiri bekerja pada Si Kuali`
    : 'naga / roket';
  // All three texts are built on each call, since every card shows its own and the info button
  // picks the one for the saved mode.
  return {
    penuh: `Penuh: splash besar lalu momen kamera aksinya (${momen}). Game berhenti sebentar ±${formatDesimal(JEDA_SINEMA)} detik secara adil: host, semua dorongan, ${melayang ? 'jam MENGUASAI, ' : ''}hitung mundur & tembok ikut berhenti; aksi yang masuk selama itu tetap dihitung dan jalan sesudahnya. Gift ${gift} beruntun digabung ×n. Di ${SINEMA_WAKTU.hitungAman} detik terakhir hitung mundur tampil versi singkat.`,
    singkat: `Singkat: splash besar AKSI MEGA dan sentakan kamera sebentar${melayang ? ` untuk gift ${gift}` : ''}, game tidak berhenti.`,
    mati: `Mati: gift ${gift} tampil dengan splash besar biasa seperti aksi lain, tanpa momen kamera dan tanpa berhenti.${melayang ? ' Bar MENGUASAI tetap tampil.' : ''}`,
  };
}

function Sinematik({ d, melayang }: PropsBagianAturan) {
  const { aturan, papan } = d;
  // Takes the lowest price that plays a cutscene. In melayang that is the board price of tier
  // TINGKAT_SINEMA_M, so it follows the streamer's prices; in the classic version it is the last
  // price of the constant list, so the top tier alone qualifies.
  const [terendah] = melayang ? papan.koin.slice(TINGKAT_SINEMA_M - 1) : KOIN_TINGKAT_TANGGA.slice(-1);
  const gift = `${formatAngka(terendah)} koin ke atas`;
  const judul = `Sinematik gift ${gift}`;
  const teks = teksSinematik(gift, d, melayang);
  return (
    <>
      <div className="sk-kepala">
        <b>{judul}</b>
        <InfoTanya teks={teks[aturan.sinematik]} />
      </div>
      <PilihanKartu
        {...ikatAturan(aturan, 'tangga').pilihan('sinematik')}
        label={judul}
        lebar={160}
        pilihan={SINEMATIK.map((id) => ({ id, ...RUPA_SINEMATIK[id], ket: teks[id] }))}
      />
    </>
  );
}

/**
 * Lists the same tiers twice, as a picture strip and as a table. Both use the three formatters
 * below, so a price or duration cannot read differently in the two places. A tier without a badge
 * leaves that part out.
 */
function DaftarTingkat({ tingkat, melayang }: { tingkat: readonly TingkatTangga[]; melayang: boolean }) {
  const judul = ({ no, naik, turun }: TingkatTangga) => `${no} · ${naik} / ${turun}`;
  const harga = ({ koin }: TingkatTangga) => `${formatAngka(koin)} koin`;
  // Melayang durations go through the clock format, classic ones are shown as decimal seconds.
  const lama = ({ detik }: TingkatTangga) => (melayang ? fmtJam(detik) : `${formatDesimal(detik)} dtk`);
  return (
    <>
      <StripGambar
        label="Gambar tingkat dorongan"
        item={tingkat.map((t) => ({
          gambar: t.gambar,
          nama: t.naik,
          lencana: t.no,
          sub: `${harga(t)} · ${lama(t)}`,
          ket: `${judul(t)}: ${harga(t)}, ${formatAngka(t.tangga)} tangga${t.lencana ? ` · ${t.lencana}` : ''}`,
        }))}
      />
      <BagianLanjut judul="Tabel dorongan" ringkas="koin, tangga & lama tiap tingkat">
        <Tabel
          label="Tingkat dorongan"
          kolom={['Tingkat', 'Gift', 'Tangga', 'Lama']}
          baris={tingkat.map((t) => [
            <span key={t.no}>
              {judul(t)}{' '}
              {t.lencana && (
                <span className={t.lencana === 'MENGUASAI' ? 'tg-lencana kuasai' : 'tg-lencana'}>{t.lencana}</span>
              )}
            </span>,
            harga(t),
            formatAngka(t.tangga),
            lama(t),
          ])}
        />
      </BagianLanjut>
    </>
  );
}

function Menguasai({ tingkat, sinematik }: { tingkat: readonly TingkatTangga[]; sinematik: string }) {
  const harga = ({ koin }: TingkatTangga) => `${formatAngka(koin)} koin`;
  // The tiers must be in ascending order: the first one from TINGKAT_KUASAI_M on gives the lower
  // bound of the text, and the last one of the list gives the upper bound.
  const [terendah] = tingkat.slice(TINGKAT_KUASAI_M - 1);
  const [tertinggi] = tingkat.slice(-1);
  // The words about the camera moment join the sentence in mode 'penuh' alone, the one mode whose
  // text says that the game stops.
  return (
    <BagianLanjut judul="MENGUASAI" ringkas={`${harga(terendah)} ke atas`}>
      <small className="sk-sub">
        LEBIH LAMA MENGUASAI ({harga(terendah)} ke atas): dorongan mengalir {fmtJam(terendah.detik)} untuk gift{' '}
        {harga(terendah)} sampai {fmtJam(tertinggi.detik)} untuk gift {harga(tertinggi)}, bar MENGUASAI tampil di tempat
        meter koin. Jamnya berhenti selama {sinematik === 'penuh' && 'momen kamera dan '}perayaan MENANG / KALAH,
        sisanya lanjut ke ronde berikut. Gift lawan saat itu = ADU KUAT kecil (laju dijumlah, bar tidak terpotong). Dua
        MENGUASAI bertemu = ADU KUAT RAKSASA: dua bar berjalan bersama, yang sisanya lebih lama menguasai sesudahnya.
      </small>
    </BagianLanjut>
  );
}

/** Every duration here follows the rate while it is still being typed. */
export function BagianDorongan({ d, melayang }: PropsBagianAturan) {
  const { aturan } = d;
  // Null means that nothing is being typed and the saved rate counts. The field reports its draft
  // through onDraft.
  const [diketik, aturDiketik] = useState<number | null>(null);
  const [min, maks] = RENTANG_ATURAN_TANGGA.lajuMaks;
  // Compares with null instead of testing for a falsy value, so a typed 0 is still a draft and
  // gets clamped like any other number. The clamp keeps a half-typed value outside the allowed
  // range from reaching the duration formulas.
  const laju = diketik === null ? aturan.lajuMaks : Math.round(jepit(diketik, min, maks));
  const tingkat = melayang ? tingkatMelayangDok(d, laju) : tingkatKlasik(laju);
  // Melayang examples are three rows of the table: the first cutscene tier, the first MENGUASAI
  // tier and the last tier. Classic examples are free amounts, 100 and 199 coins, so they are
  // computed from the coins and not looked up by tier.
  const contoh = melayang
    ? [TINGKAT_SINEMA_M, TINGKAT_KUASAI_M, tingkat.length].map(
        (no) => `${formatAngka(tingkat[no - 1].koin)} koin = ${fmtJam(tingkat[no - 1].detik)}`,
      )
    : [100, 199].map((koin) => `${koin} koin = ${formatDesimal(detikGiftTangga(koin, laju))} detik`);
  // The field accepts rates above LAJU_MAKS_M, but they bring no more speed. Above that limit the
  // sentence reads as "values above it equal it"; at or below it, the same number is named as the
  // default.
  const batas = laju > LAJU_MAKS_M ? `Nilai di atas ${LAJU_MAKS_M} sama dengan` : 'Bawaan';
  return (
    <BagianKartu gambar={fotoAksi('naik3')} judul="Dorongan" info={INFO_DORONGAN}>
      <DaftarTingkat tingkat={tingkat} melayang={melayang} />
      {melayang && <Menguasai tingkat={tingkat} sinematik={aturan.sinematik} />}
      <GridAngka>
        <AngkaTangga
          aturan={aturan}
          kunci="lajuMaks"
          ikon="bolt"
          nama="Laju maksimum"
          satuan="/dtk"
          step={5}
          ket={`Berlaku di semua tingkat: makin kecil, makin lama tiap dorongan mengalir (gift ${contoh.join(', ')}). ${batas} ${LAJU_MAKS_M}.`}
          onDraft={aturDiketik}
        />
        <AngkaTangga
          aturan={aturan}
          kunci="likeTangga"
          gambar={fotoAksi('like')}
          nama="Tangga tiap dorongan like"
          satuan="tangga"
          ket={
            melayang
              ? 'Berapa like untuk satu dorongan diatur di "Penonton, tim & podium" di bawah.'
              : 'Untuk pilihan "Dorongan like" di Aksi game › Gratis (berapa like per aksi juga diatur di sana).'
          }
        />
      </GridAngka>
      <Sinematik d={d} melayang={melayang} />
    </BagianKartu>
  );
}
