export { IKON_SVG, SVG_MAHKOTA, SVG_ORANG } from '../../shared/hud/ikon';
