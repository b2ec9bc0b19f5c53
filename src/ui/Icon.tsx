/*
 * Maps the app's own icon names to lucide's shape data and draws them as inline SVG. Each icon is
 * a list of pairs, an element name and its attributes, which `Icon` turns into child elements of
 * one `<svg>`. Sizes are divided by 16 to give rem, so 24 becomes 1.5rem and follows the root font
 * size. The line width is measured in the 24-unit view box and therefore grows with the icon: a
 * stroke of 1.5 at size 40 is drawn 2.5 units wide.
 */
import {
  Archive,
  ArchiveRestore,
  ArrowDown,
  ArrowUp,
  Asterisk,
  AudioLines,
  Ban,
  Book,
  BookOpen,
  Camera,
  Check,
  ChevronDown,
  ChevronLeft,
  ChevronRight,
  ChevronsRight,
  ChevronUp,
  CircleAlert,
  CircleCheck,
  Clock,
  Cloud,
  CloudUpload,
  Copy,
  CornerDownLeft,
  Dices,
  Download,
  Drama,
  Ellipsis,
  FileText,
  Flag,
  Gem,
  Gift,
  Globe,
  Hash,
  Heart,
  HeartOff,
  History,
  House,
  Image,
  ImagePlus,
  Inbox,
  Info,
  Languages,
  ListFilter,
  Lock,
  Mail,
  MailOpen,
  MessageCircle,
  MessageCircleHeart,
  Mic,
  Pencil,
  Phone,
  Pin,
  PinOff,
  Plus,
  RefreshCw,
  RotateCcw,
  Search,
  SearchX,
  Send,
  ServerCrash,
  Settings,
  Share,
  Share2,
  ShieldCheck,
  Sparkles,
  Star,
  TextQuote,
  Trash2,
  User,
  UserPlus,
  Users,
  WifiOff,
  X,
} from 'lucide'

/** All icons of the app. Add one when a page needs it, since only these are bundled. */
const icons = {
  archive: Archive,
  'archive-restore': ArchiveRestore,
  'arrow-down': ArrowDown,
  'arrow-up': ArrowUp,
  asterisk: Asterisk,
  'audio-lines': AudioLines,
  ban: Ban,
  book: Book,
  'book-open': BookOpen,
  camera: Camera,
  check: Check,
  'chevron-down': ChevronDown,
  'chevron-left': ChevronLeft,
  'chevron-right': ChevronRight,
  'chevron-up': ChevronUp,
  'chevrons-right': ChevronsRight,
  'circle-alert': CircleAlert,
  'circle-check': CircleCheck,
  clock: Clock,
  cloud: Cloud,
  'cloud-upload': CloudUpload,
  copy: Copy,
  'corner-down-left': CornerDownLeft,
  dices: Dices,
  download: Download,
  drama: Drama,
  ellipsis: Ellipsis,
  'file-text': FileText,
  flag: Flag,
  gem: Gem,
  gift: Gift,
  globe: Globe,
  hash: Hash,
  heart: Heart,
  'heart-off': HeartOff,
  history: History,
  house: House,
  image: Image,
  'image-plus': ImagePlus,
  inbox: Inbox,
  info: Info,
  languages: Languages,
  'list-filter': ListFilter,
  lock: Lock,
  mail: Mail,
  'mail-open': MailOpen,
  'message-circle': MessageCircle,
  'message-circle-heart': MessageCircleHeart,
  mic: Mic,
  pencil: Pencil,
  phone: Phone,
  pin: Pin,
  'pin-off': PinOff,
  plus: Plus,
  'refresh-cw': RefreshCw,
  'rotate-ccw': RotateCcw,
  search: Search,
  'search-x': SearchX,
  send: Send,
  'server-crash': ServerCrash,
  settings: Settings,
  share: Share,
  'share-2': Share2,
  'shield-check': ShieldCheck,
  sparkles: Sparkles,
  star: Star,
  'text-quote': TextQuote,
  'trash-2': Trash2,
  user: User,
  'user-plus': UserPlus,
  users: Users,
  'wifi-off': WifiOff,
  x: X,
}

/**
 * Derived from the keys above, so a new entry there is at once a valid name, and removing one
 * makes its remaining uses fail the type check.
 */
export type IconName = keyof typeof icons

interface Props {
  /**
   * Looked up without a fallback: a string forced past the type check would throw while rendering.
   */
  name: IconName
  /** In design units. */
  size?: number
  /** The line width. */
  stroke?: number
  /** Also fills the shape, for something selected or a count. */
  fill?: boolean
  /**
   * Colour comes in here or from the surrounding text, since lines and fill both use the current
   * text colour: `text-white/50` tints the whole icon.
   */
  className?: string
}

/** A decorative icon, hidden from screen readers: the text or control around it has a name. */
export const Icon = ({ name, size = 24, stroke = 1.75, fill = false, className = '' }: Props) => (
  <svg
    aria-hidden
    viewBox="0 0 24 24"
    style={{ width: `${size / 16}rem`, height: `${size / 16}rem` }}
    strokeWidth={stroke}
    className={`shrink-0 stroke-current ${fill ? 'fill-current' : 'fill-none'} ${className}`}
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    {icons[name].map(([Line, shape], i) => (
      <Line key={i} {...shape} />
    ))}
  </svg>
)
