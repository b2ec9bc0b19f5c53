import {
  ArrowDown,
  ArrowUp,
  Asterisk,
  Ban,
  Bell,
  Book,
  BookOpen,
  Camera,
  Check,
  ChevronDown,
  ChevronLeft,
  ChevronRight,
  ChevronUp,
  CircleAlert,
  CircleCheck,
  Cloud,
  CloudUpload,
  Compass,
  Copy,
  Dices,
  Download,
  Ellipsis,
  FileText,
  Flag,
  Gift,
  Globe,
  Hash,
  Heart,
  HeartOff,
  House,
  Image,
  ImagePlus,
  Inbox,
  Info,
  Languages,
  Lock,
  type LucideIcon,
  Mail,
  MessageCircle,
  MessageCircleHeart,
  Mic,
  Moon,
  Pencil,
  Phone,
  Pin,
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
} from 'lucide-react'

/** The signs of the app. Add one here when a page needs it: what is not listed costs nothing. */
const icons = {
  'arrow-down': ArrowDown,
  'arrow-up': ArrowUp,
  asterisk: Asterisk,
  ban: Ban,
  bell: Bell,
  book: Book,
  'book-open': BookOpen,
  camera: Camera,
  check: Check,
  'chevron-down': ChevronDown,
  'chevron-left': ChevronLeft,
  'chevron-right': ChevronRight,
  'circle-alert': CircleAlert,
  'circle-check': CircleCheck,
  cloud: Cloud,
  'cloud-upload': CloudUpload,
  compass: Compass,
  'chevron-up': ChevronUp,
  copy: Copy,
  dices: Dices,
  download: Download,
  ellipsis: Ellipsis,
  'file-text': FileText,
  flag: Flag,
  gift: Gift,
  globe: Globe,
  hash: Hash,
  heart: Heart,
  'heart-off': HeartOff,
  house: House,
  image: Image,
  'image-plus': ImagePlus,
  inbox: Inbox,
  info: Info,
  languages: Languages,
  lock: Lock,
  mail: Mail,
  'message-circle': MessageCircle,
  'message-circle-heart': MessageCircleHeart,
  mic: Mic,
  moon: Moon,
  pencil: Pencil,
  phone: Phone,
  pin: Pin,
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
} satisfies Record<string, LucideIcon>

export type IconName = keyof typeof icons

interface Props {
  name: IconName
  /** In units of the design. */
  size?: number
  /** The width of its lines. */
  stroke?: number
  /** Paints its inside, too: chosen, or a count. */
  fill?: boolean
  className?: string
}

/** A sign beside a text or on a control that has a name of its own: a screen reader passes over it. */
export function Icon({ name, size = 24, stroke = 1.75, fill = false, className = '' }: Props) {
  const Sign = icons[name]
  return (
    <Sign
      aria-hidden
      size={`${size / 16}rem`}
      strokeWidth={stroke}
      fill={fill ? 'currentColor' : 'none'}
      className={`shrink-0 ${className}`}
    />
  )
}
