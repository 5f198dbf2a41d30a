export { SVG_MAHKOTA } from '../../shared/hud/ikon';
