import {
  ArrowLeft,
  ArrowRight,
  ChevronRight,
  CircleAlert,
  CircleCheck,
  CircleMinus,
  Clock,
  Info,
  LogIn,
  LogOut,
  Reply,
  SendHorizontal,
  Sparkles,
} from 'lucide-react'
import type { ComponentType, CSSProperties } from 'react'
import { colorOf, type KitColor } from './colors.ts'
import styles from './icons.module.css'

/** The drawings that belong to more than one feature, by what they stand for. */
export {
  Ban as BlockedIcon,
  Bell as NotificationsIcon,
  BookOpen as BookIcon,
  Camera as CameraIcon,
  Check as CheckIcon,
  ChevronDown as ExpandIcon,
  Circle as RecordIcon,
  CircleAlert as DangerIcon,
  CircleCheck as SuccessIcon,
  CircleHelp as HelpIcon,
  ClipboardPaste as PasteIcon,
  Clock as ClockIcon,
  ClockAlert as ExpiredIcon,
  CloudOff as OfflineIcon,
  CodeXml as CodeIcon,
  Construction as MaintenanceIcon,
  Copy as CopyIcon,
  CreditCard as CardIcon,
  Crown as CrownIcon,
  Download as DownloadIcon,
  EllipsisVertical as MoreIcon,
  ExternalLink as OpenOutsideIcon,
  Eye as ShowIcon,
  EyeOff as HideIcon,
  FileHeadphone as AudioFileIcon,
  FileText as DocumentIcon,
  Film as FilmIcon,
  Funnel as FilterIcon,
  Gamepad2 as GameIcon,
  Gift as GiftIcon,
  Globe as GlobeIcon,
  HandCoins as SellIcon,
  Headset as SupportIcon,
  Heart as WishlistIcon,
  History as HistoryIcon,
  House as HomeIcon,
  IdCard as IdentityIcon,
  Image as ImageIcon,
  ImageOff as BrokenImageIcon,
  Inbox as EmptyIcon,
  Info as InfoIcon,
  KeyRound as KeyIcon,
  Languages as LanguagesIcon,
  Layers as LayersIcon,
  LayoutGrid as AllToolsIcon,
  Lock as LockIcon,
  LockKeyhole as ReservedIcon,
  Maximize2 as FullScreenIcon,
  Megaphone as MegaphoneIcon,
  MessageCircle as ChatIcon,
  Mic as MicrophoneIcon,
  Minus as MinusIcon,
  Moon as DarkIcon,
  Package as PackageIcon,
  Paperclip as AttachIcon,
  Pause as PauseIcon,
  Pencil as EditIcon,
  Phone as PhoneIcon,
  Play as PlayIcon,
  Plus as AddIcon,
  ReceiptText as OrdersIcon,
  RefreshCw as RetryIcon,
  Search as SearchIcon,
  SearchX as NothingFoundIcon,
  Server as ServerIcon,
  Settings as SettingsIcon,
  Share2 as ShareIcon,
  ShieldCheck as SecurityIcon,
  ShoppingBag as BagIcon,
  ShoppingCart as CartIcon,
  Smartphone as SmartphoneIcon,
  Sparkles as AiIcon,
  Square as StopIcon,
  Star as StarIcon,
  Store as StoreIcon,
  Sun as LightIcon,
  Tag as TagIcon,
  Timer as TimerIcon,
  Trash2 as DeleteIcon,
  TriangleAlert as WarningIcon,
  Undo2 as RefundIcon,
  User as UserIcon,
  UserPlus as SignUpIcon,
  Users as UsersIcon,
  Volume2 as SoundOnIcon,
  VolumeX as SoundOffIcon,
  Wallet as WalletIcon,
  Wifi as NetworkIcon,
  X as CloseIcon,
  Zap as BoltIcon,
} from 'lucide-react'

interface DrawingProps {
  size?: number | string
  strokeWidth?: number | string
  className?: string
  style?: CSSProperties
  'aria-hidden'?: boolean
  'aria-label'?: string
}

/** Any drawing of the set: what components take as `icon`. */
export type IconDrawing = ComponentType<DrawingProps>

/** A drawing that points along the reading direction and turns around with it. */
export function alongText(Drawing: IconDrawing): IconDrawing {
  return ({ className = '', ...props }) => <Drawing {...props} className={`${className} ${styles.alongText}`} />
}

export const BackIcon = alongText(ArrowLeft)
export const ForwardIcon = alongText(ChevronRight)
export const ContinueIcon = alongText(ArrowRight)
export const ReplyIcon = alongText(Reply)
export const SendIcon = alongText(SendHorizontal)
export const SignInIcon = alongText(LogIn)
export const SignOutIcon = alongText(LogOut)

const toneIcons = new Map<string, IconDrawing>([
  ['success', CircleCheck],
  ['warning', Clock],
  ['danger', CircleAlert],
  ['info', Info],
  ['accent', Sparkles],
])

/** The icon of a tone; any unknown tone is neutral. */
export const toneIcon = (tone: string): IconDrawing => toneIcons.get(tone) ?? CircleMinus

interface IconProps {
  icon: IconDrawing
  size?: number
  color?: KitColor
  /** The finer of the two stroke weights, for large icons and the tab bar. */
  thin?: boolean
  /** Only for an icon that says something no text beside it says. */
  label?: string
}

export function Icon({ icon: Drawing, size = 24, color = 'inherit', thin = false, label }: IconProps) {
  return (
    <Drawing
      size={size}
      strokeWidth={thin ? 1.5 : 2}
      className={styles.icon}
      style={{ color: colorOf(color) }}
      {...(label === undefined ? { 'aria-hidden': true } : { 'aria-label': label })}
    />
  )
}
