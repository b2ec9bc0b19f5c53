import type { Character } from './character'
import aldith from './characters/aldith'
import amanirenas from './characters/amanirenas'
import amastan from './characters/amastan'
import anning from './characters/anning'
import anoush from './characters/anoush'
import anselm from './characters/anselm'
import arvid from './characters/arvid'
import baret from './characters/baret'
import battuta from './characters/battuta'
import beatriz from './characters/beatriz'
import bertil from './characters/bertil'
import bortle from './characters/bortle'
import chirag from './characters/chirag'
import chispa from './characters/chispa'
import diogenes from './characters/diogenes'
import eamon from './characters/eamon'
import eluned from './characters/eluned'
import ember from './characters/ember'
import emilie from './characters/emilie'
import emre from './characters/emre'
import fatoumata from './characters/fatoumata'
import fitch from './characters/fitch'
import florentino from './characters/florentino'
import halina from './characters/halina'
import hokusai from './characters/hokusai'
import hoshino from './characters/hoshino'
import ignat from './characters/ignat'
import ilse from './characters/ilse'
import isaura from './characters/isaura'
import jory from './characters/jory'
import juno from './characters/juno'
import ktl9 from './characters/ktl9'
import kwabena from './characters/kwabena'
import lazaro from './characters/lazaro'
import ludovica from './characters/ludovica'
import lumi from './characters/lumi'
import marisol from './characters/marisol'
import musa from './characters/musa'
import ngozi from './characters/ngozi'
import nils from './characters/nils'
import odile from './characters/odile'
import perpetua from './characters/perpetua'
import peverell from './characters/peverell'
import philippa from './characters/philippa'
import pim from './characters/pim'
import quispe from './characters/quispe'
import remy from './characters/remy'
import rin from './characters/rin'
import ryo from './characters/ryo'
import safiya from './characters/safiya'
import saintgeorges from './characters/saintgeorges'
import shonagon from './characters/shonagon'
import sione from './characters/sione'
import tamar from './characters/tamar'
import tamsin from './characters/tamsin'
import thalassa from './characters/thalassa'
import thandeka from './characters/thandeka'
import tycho from './characters/tycho'
import underbed from './characters/underbed'
import villager from './characters/villager'
import vix from './characters/vix'
import yaretzi from './characters/yaretzi'
import zheng from './characters/zheng'
import zuzana from './characters/zuzana'

/** In the order of the feed: neighbours differ in kind, mood and colour, and the first ones greet a newcomer. */
export const cast: Character[] = [
  isaura,
  ember,
  amanirenas,
  juno,
  pim,
  thandeka,
  bortle,
  safiya,
  marisol,
  arvid,
  rin,
  musa,
  ktl9,
  emre,
  halina,
  underbed,
  shonagon,
  sione,
  vix,
  beatriz,
  ignat,
  kwabena,
  zuzana,
  thalassa,
  quispe,
  ryo,
  nils,
  hoshino,
  diogenes,
  eluned,
  florentino,
  fatoumata,
  tycho,
  ngozi,
  anselm,
  ilse,
  lazaro,
  aldith,
  peverell,
  yaretzi,
  battuta,
  tamsin,
  emilie,
  villager,
  bertil,
  jory,
  zheng,
  chirag,
  perpetua,
  eamon,
  lumi,
  hokusai,
  tamar,
  odile,
  saintgeorges,
  fitch,
  chispa,
  amastan,
  ludovica,
  baret,
  remy,
  philippa,
  anning,
  anoush,
]
