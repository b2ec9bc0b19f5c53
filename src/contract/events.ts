/*
 * Ties the names of tracked events to the data that must come with them, and declares the requests
 * that carry events to the service. The service can name the events it wants, and until then a
 * built-in list applies; events then travel in batches, each with its own id and time. The small
 * types are building blocks that several events share. They flow into the `Events` interface of
 * `../common/track`, so the compiler checks names and data there, while nothing of these types
 * remains at run time.
 */
import { id, json, list, map, maybe, type RecordOf, record, text, whole } from '../common/record'
import type { botEventParams, creatorEventParams, reviewEventParams } from '../models'
import { operationID, operationId, post } from './request'

/** The names of the events that the service wants. */
export const getReportedEvents = post('/user/dot', { operationID }, maybe(list(text())))
/** Something that happened. Whoever receives it twice knows it by its id. */
export const EventReport = record({ event_id: text(), event_type: id(), data: map(json()), timestamp: whole() })
/**
 * Derived from the record above, so a field added there appears here too. The type and the value
 * can share one name because TypeScript keeps types and values apart.
 */
export type EventReport = RecordOf<typeof EventReport>
/**
 * Sends several events in one request. `operationId` belongs to the request, `event_id` to each
 * event, so a batch that is sent again must keep its `event_id`s, or the repetition can't be
 * recognised.
 */
export const reportEvents = post('/track/event', { operationId, events: list(EventReport) })

/** The default until the service asks for others. */
export const usuallyReported = [
  'ChatPageShow',
  'BotCardClick',
  'GemsPaidSuccess',
  'BotCardShow',
  'MessageReceived',
  'FirstMessageSend',
  'BotLikeClick',
  'SwipeCardShow',
  'SwipeCardClick',
  'TrendingTagClick',
]

/** The character that an event is about, from `botEventParams(bot)`. */
type Bot = ReturnType<typeof botEventParams>
/**
 * Taken from what `creatorEventParams` returns, so a key that is renamed there changes the
 * unblocking events here as well, without an edit in this place.
 */
type Unblocked = ReturnType<typeof creatorEventParams>
/**
 * `Partial` makes each key optional, so even an empty object fits. The events that add this can
 * therefore be sent for a character without any review data.
 */
type Review = Partial<ReturnType<typeof reviewEventParams>>
/** The chat in which an event happens; `chat.track(...)` adds it automatically. */
export type Chat = Bot & { original_bot_id: string; chat_bot_id: string; is_history: boolean }
/**
 * Describes one message for the long-press and rewind events. The keys have underscores here,
 * whereas `MessageReceived` and `MessageEdit` have `messageId`, so an object made for one group
 * doesn't fit the other.
 */
type Message = { message_id: string; message_type: string; sender: 'user' | 'bot'; msg_count: number }
/**
 * Opening and closing a chat page both carry this, so the two events of one visit can be matched
 * by `sessionId`.
 */
type Visit = { sessionId: string; sessionType: string; chatTimes: number }
/**
 * Shared by the start and the end of a call, so that both name the way into it with the same
 * words. A new way to start a call must be added here before either event accepts it.
 */
type CallStart = 'card_call' | 'pop_up' | 'bottom_button'
/** Averages, and the highest and lowest values, of what was measured during a call. */
type LineSummary = Record<
  | 'duration_ms'
  | 'sample_count'
  | 'subscribed_ratio'
  | `bitrate_${'avg' | 'min' | 'max'}_kbps`
  | `${'loss' | 'frozen'}_${'avg' | 'max'}_pct`
  | `${'delay' | 'jitter'}_${'avg' | 'max'}_ms`
  | `quality_${'mode' | 'worst'}_index`,
  number
>
/**
 * The basis of both swipe events in the list of conversations. It has no character; the click adds
 * one with optional keys.
 */
type Conversation = { conversation_type: string; from_page: string }
/**
 * One saved history of a character's chat. Choosing, applying and failing to apply use the whole
 * type, while deleting and starting a history give only `history_id` beside the character.
 */
type History = Bot & { history_id: string; is_original: boolean }
/** One visit to the editor of stories. */
type StoryFlow = { flow_id: string; draft_id: string; mode: string; entry_from: string }
/** Pictures that are drawn for a story. */
type StoryTask = { flow_id: string; draft_id: string; task_id: string }
/**
 * Used when a source is chosen and when a selection is confirmed. `target_type` takes two words
 * here, but is a free string in the events for drawing and uploading, so the compiler checks less
 * there.
 */
type StoryPicture = { target_type: 'cover' | 'character'; source_type: string }
/**
 * The dialog and the click in it carry the same values, so a click tells price and balance without
 * a lookup of the event before it.
 */
type StoryPayment = {
  bot_id: string
  dialog_type: 'gems_insufficient' | 'payment_confirm'
  price_gems: number
  balance_gems: number
  message_mode: string
}
/**
 * Tells a new character from a change to an existing one, since both go through the same pages.
 */
type PageType = 'create' | 'modify'
/**
 * Where the character's picture comes from. The steps and input events of creation carry it, so
 * that both ways can be told apart at each step.
 */
type PhotoType = { photo_type: 'ai_generate' | 'upload_profile' }
/** `page_times`: how often the user has begun to make a character. */
type CreationStep = PhotoType & { page_type: PageType; action: 'forward' | 'back'; page_times: number }
/**
 * What was sent when a character was submitted. Only the character, the page type, the origin and
 * the voice are required; the keys with a question mark may be left out when they don't apply.
 */
type Submission = Bot & {
  page_type: PageType
  from: string
  voice_id: string
  voice_name: string
  /** Who has written the texts. */
  text_from?: 'ai' | 'manual'
  /**
   * These words differ from those of `PhotoType`: `ai` here is `ai_generate` there, and `upload`
   * is `upload_profile`. A value of one can't be passed on as the other without translating it.
   */
  photo_from?: 'ai' | 'upload'
  /** The drawn pictures follow another one. */
  has_reference?: boolean
  /**
   * `readonly` only widens what callers may pass: both fixed and changeable arrays fit, and nobody
   * who receives the event through this type can alter the list.
   */
  style_list?: readonly string[]
  status?: string
  visibility?: string
  /** The names of the changed values. */
  change_map?: readonly string[]
}
/**
 * Carried by all four appeal events. It holds the bare `bot_id` and not the whole character, and
 * only the page event adds the review data.
 */
type Appeal = { bot_id: string; appeal_type: string }
/**
 * Finds a comment by the page or picture that it stands on and by its id. `type` tells whether it
 * belongs to a picture or to a character. The reply events carry `url` and `type` too, but no
 * `commentId`.
 */
type CommentPlace = { url: string; commentId: string; type: 'img' | 'bot' }
/**
 * The click and its confirmation share these values, and the confirmation adds `result`. Both also
 * need the chat in which they happen.
 */
type SceneClick = { reset: boolean; button_type: string; is_auto_deduct: boolean }
/** `position` counts from 0 within `source`, a section or page. */
type NovelCard = { novel_id: string; position: number; source: string }
/** `position` counts from 1. */
type ContestEntry = { contest_id: string; entry_id: string; bot_id: string; position: number }
/** `from` is the task, and `page_from` where its page was opened. */
type TaskClick = { from: string; page_from: string; task_type: 'daily_task' | 'newbie_task' | 'check_in' }
/**
 * The same two keys come with start, end and failure, so the three can be matched by event and
 * character. Note the spelling `botId`, unlike `bot_id` elsewhere.
 */
type MemoryWork = { sdkEvent: string; botId: string }

/**
 * Extends the `Events` interface of that module instead of making a new one, which works because
 * this file has imports and is thus a module itself. The path must lead to the real module. An
 * event declared twice with different data is a compile error, since merged interfaces must agree
 * on the type of a property.
 */
declare module '../common/track' {
  /** `from` is the place where it happened. */
  interface Events {
    /**
     * `undefined` means that the event has no data of its own. To give it some later, replace
     * `undefined` with an object type; the compiler then points out the callers that don't provide
     * it.
     */
    FirstOpen: undefined
    /** Something unexpected, and what the app had logged until then. */
    AppError: { error: string; log: readonly string[] }
    Block: { language: string }
    /**
     * `from` has a single permitted word. Another origin has to be added to the type first.
     */
    NetWorkStatusChanged: { result: readonly string[]; from: 'check' }

    // Signing in and the new profile
    LoginPageShow: undefined
    LoginMethodClick: { value: string }
    GuestLogin: undefined
    EmailLogin: undefined
    EmailVerifyPageContinue: undefined
    EmailVerificationFailed: undefined
    PhoneVerifyPageShow: undefined
    PhoneVerificationFailed: undefined
    LinkQuorvelWebClick: undefined
    QuorvelWebClick: undefined
    ScanLoginSuccess: undefined
    ScanFailed: undefined
    EmailLoginSuccess: undefined
    /**
     * `errorCode` may be null but not left out, so a success has to state null explicitly. The
     * quotes around `x-language` are needed because a hyphen can't stand in a plain property name.
     */
    ServerLogin: { type: 'register' | 'login'; success: boolean; errorCode: number | null; 'x-language': string }
    LoginSuccess: { method: string }
    /**
     * The key is `errCode` here and `errorCode` in `ServerLogin`. Both are part of the data that
     * is sent, so renaming one for uniformity changes what the receiver gets.
     */
    LoginFailed: { type: string; reason: string; errCode: number | null }
    NewUserRegistered: { method: string }
    NewUserRegisteredSuccess: { method: string }
    SetProfilePageShow: { page: 'new' | 'classic' }
    SetProfilePage_SetName: undefined
    SetProfilePage_SetGender: undefined
    SetProfilePage_SetBirthday: undefined
    SetProfilePage_SetShowMe: undefined
    RandomNameClick: undefined
    UserGenderConfirm: { from: string }
    ShowMeConfirm: { from: string }
    InterestSelectPageShow: { from: string }
    InterestSave: { from: string; tag_number: number; tag_name: string }
    InterestSkip: undefined
    OnboardingTagSelectPageShow: undefined
    /**
     * Sent for a single tag, with `isSelected` for the new state and `selected_count` for the
     * number of chosen tags. `tag_id` is a number here, but the event for continuing lists the ids
     * as strings, so 7 has to become '7' there.
     */
    OnboardingTagSelectClick: {
      type: string
      tag_name: string
      tag_id: number
      isSelected: boolean
      selected_count: number
    }
    /**
     * The key must be present even when there is no default tag. `number | undefined` permits the
     * value to be undefined, unlike a key with a question mark, which may be left out altogether.
     */
    OnboardingChooseForMeClick: { default_tag_id: number | undefined }
    OnboardingContinueClick: { selected_tag_ids: readonly string[]; selected_count: number }
    /**
     * `choose_for_me` keeps apart those who left the choice to the app, so that their
     * recommendations aren't counted with tags chosen by hand.
     */
    OnboardingRecommendationPageShow: { selection_type: 'manual' | 'choose_for_me'; selected_count: number }
    OnboardingSkipClick: { selected_count: number }

    // Account and settings
    MailFeedbackClick: { from: string }
    FeedbackConfirm: { hasEmail: boolean; hasFile: boolean; source: string }
    PushRequestShow: { times: number }
    PushRequestTap: undefined
    RequestPushNotification: { granted: boolean }
    NotificationCenterShow: undefined
    NotificationCenterClick: { id: number; content_type: 'text_image' | 'text' }
    SettingPageShow: { from: string }
    ChangeAppIconPageShow: undefined
    ChatLanguageShow: undefined
    LvUpPopupShow: undefined
    LvUpPopupClick: undefined
    HandleAppInitialLink: { uri: string }
    /** The user has tapped a notice. */
    PushOpen: { bot_id: string; MessageId: string; MessageType: string; groupId: string; push_type: string }
    /**
     * The notice has to name its character completely, both when it is shown and when it is
     * tapped, as `Bot` isn't partial here.
     */
    TopPopupShow: Bot & { notification_type: string }
    TopPopupClick: Bot & { notification_type: string }
    ChangeAppIconClick: { iconName: string }
    ChangeAppIconSuccess: { iconName: string }
    SettingsSwitchClick: { switch_type: string; status: boolean }
    AccountConnect: { account_type: string }
    AccountConnectRewardSuccess: undefined
    AccountConnectFail: { reason: string }
    AccountDisconnect: { account_type: string }
    LogOutDialogShow: undefined
    LogOutSuccess: undefined
    LogOutCanceled: undefined
    BackupPageShow: undefined
    BackupButtonClick: undefined
    BackupSuccess: { msg_count: number }
    RestoreDialogShow: undefined
    RestoreSuccess: { msg_count: number }
    /** `has_diamond`: the user has gems. */
    DeleteChatDialogShow: { has_diamond: boolean }
    DeleteAllChatsClick: { has_diamond: boolean }
    DeleteChatConfirmDeleteClick: { has_diamond: boolean }
    DeleteChatConfirmCancelClick: { has_diamond: boolean }
    DeleteAccountEntryClick: { has_diamond: boolean }
    /**
     * `failed_count` is also required for a success, and the type doesn't demand that it is 0.
     * Whoever reads the event has to look at both counts.
     */
    DeleteChatSuccess: { total_count: number; failed_count: number }
    /**
     * Adds the kind of failure to the counts. Anything that isn't a network problem has to go
     * under `other`.
     */
    DeleteChatFail: { total_count: number; failed_count: number; failure_type: 'network' | 'other' }
    DeleteAccountPageShow: undefined
    /**
     * The keys follow a pattern: `reason1` or `reason12` fit, `reasonOther` doesn't. Their number
     * is open, so an empty object fits too, and new reasons need no change here.
     */
    DeleteAccountSuccess: Record<`reason${number}`, boolean>
    AppLanguageShow: undefined
    AppLanguageSwitchClick: { type: string }
    AppLocalLanguageChanged: { from: string; new_language: string; old_language: string }
    ChatLanguageConfirm: { language: string; change: boolean }

    // Discovering characters
    HomePageShow: undefined
    /**
     * `is_from_click_tab` separates a tap on the tab from other ways of changing it, such as those
     * the app can't attribute to a tap.
     */
    HomeTabChange: { tab: string; is_from_click_tab: boolean }
    HomePageTitleChange: { to: string }
    FilterDialogShow: { from: string }
    TagSelectClick: { type: string; isSelected: boolean }
    WaterfallRefresh: { type: 're_open' | 'pull_down'; times: number }
    ExploreLongPress: undefined
    /**
     * `tag` is optional because only one of the two types is about a kind of character. The
     * compiler doesn't link them, so callers have to add the tag themselves where it matters.
     */
    NotInterest: Bot & { type: 'this_type' | 'single_character'; tag?: string }
    /**
     * `index` and `collection_id` may be left out, as cards also appear outside numbered lists and
     * collections. The id may be a number or a string, so compare ids only after bringing them to
     * one form.
     */
    BotCardShow: Bot & { from: string; index?: number; collection_id?: number | string }
    /**
     * Has the keys of `BotCardShow` and `is_first_click`. Keep the shared keys alike, so that
     * clicks can be set against the cards that were shown.
     */
    BotCardClick: Bot & { from: string; index?: number; collection_id?: number | string; is_first_click: boolean }
    SearchPageShow: { from: string }
    FeedSearchClick: { type: string }
    SearchResultShow: { type: string; result_count: number; page: number; isHybrid: boolean }
    TrendingTagClick: { tag_name: string }
    SearchTabClick: { tab: string; from: string }
    SearchPopularRefresh: { refresh: number }
    CharacterTagClick: Bot & { tag: string }
    CustomizedLeaderboardShow: { from: string }
    CustomizedLeaderboardTabChange: { from: string; tab: string }
    CustomizedLeaderboardTipsClick: undefined
    MatchSuccess: Bot & { from: string }
    BotLikeClick: Bot & { type: string; from: string; sum_like: number }
    MineLikedRemove: Bot
    MineCharacterTabClick: undefined
    MineLikedTabClick: undefined
    CreateCenterClick: undefined
    LoginRequestBotList: undefined
    SwipePageShow: undefined
    VoiceButtonClick: { status: 'on' | 'off' }
    /**
     * Unlike in `BotCardShow`, `index` is required: a swiped card has a place in its row.
     */
    SwipeCardShow: Bot & { index: number }
    SwipePageSendMessage: Bot & { sendText: boolean }

    // Personas
    PersonaClick: { from: string }
    /**
     * The editor can be opened without a character, so each of the character's keys is optional.
     */
    PersonaEditPageShow: Partial<Bot>
    CreateProfileGenderShow: { from: string }
    /**
     * `isGlobal` says whether the persona is meant for all chats, in which case there need be no
     * character. `PersonaApply` in contrast requires one, because a persona is applied to a
     * particular chat.
     */
    PersonaSave: Partial<Bot> & { type: 'add' | 'update'; personaId: string; isGlobal: boolean }
    PersonaDelete: Partial<Bot> & { personaId: string }
    PersonaApply: Bot & { personaId: string }
    PersonaMoreSlotsDialogShow: Partial<Bot>
    SlotDialogCancelClick: undefined
    SlotDialogConfirmClick: undefined
    /**
     * One event for payments with gems of different kinds, told apart by `unlock_type`. The
     * character is optional, as not every purchase concerns one. It is among the events that are
     * reported by default, so its name must stay the same in both places.
     */
    GemsPaidSuccess: Partial<Bot> & { unlock_type: string; cost: number; from?: string }

    // Pictures
    FirstSelfiePageShow: Bot & { first_selfie_time: number; from: string; type: string; model_id: string }
    SelfieTaskErrorOccurred: { type: string; from: string; task_id: string; api_error: string }
    UnlockMedia: Bot & { unlock_type: string; paid_by_gems: boolean; from: string; client_msg_id: string }
    ChatPhotoClick: Chat & { from: string; message_id: string }
    /**
     * `Bot & Partial<Chat>` keeps the character's keys required, and only `original_bot_id`,
     * `chat_bot_id` and `is_history` become optional. Thus the event fits both inside and outside
     * a chat. `Partial<Chat>` alone would loosen the character's keys too.
     */
    PhotoGemUnlockClick: Bot & Partial<Chat> & { from: string }
    UploadFile: { type: string; success: boolean; size: number; cost_time: number }
    UploadFileUnSafe: { reason: string }

    // Characters and creators
    BotProfilePageShow: Bot & Review & { from: string }
    BotProfileVoiceClick: Bot
    ProfileChatClick: Bot
    CharacterDetailClick: {
      character_id: string
      character_name: string
      story_id: string
      bot_id: string
      from: string
    }
    DeleteCharDialogShow: Bot & { from: string }
    DeleteCharDialogDelete: Bot & { from: string }
    CreatorNameClick: {
      from: string
      creator_id: string
      bot_name: string
      bot_id: string
      bot_owner: string
      source: string
    }
    ChangeChatBackgroundShow: Bot
    BackgroundPageClick: Bot & { bg_type: 'customize' | 'color' | 'unlocked' }
    BotProfileCoverChangeSuccess: Bot & { cover_type: string }
    BotAvatarChangeSuccess: Bot
    NickNameEdit: Bot
    NickNameSaved: Bot
    ShareBotClick: Bot & { from: string; source: 'story' | 'character' }
    ReportClick: Bot & { from: string }
    ReportPageShow: { from: string }
    ReportSuccess: Bot & { reason: string; category: string; has_image: boolean; has_desc: boolean; from: string }
    ReportBottomSheetShow: { from: string }
    BioEditClick: undefined
    /**
     * The length is sent with the attempt and again with the success, so that attempts that came
     * to nothing can be compared with those that were saved.
     */
    BioEditSubmitClick: { bio_length: number }
    BioEditSubmitSuccess: { bio_length: number }
    UserProfileShow: { from: string; user_id: string; subscribe_level: string; user_tag: string }
    UserProfilePhotoClick: { user_id: string; from: 'self' | 'other' }
    FollowUserClick: { from: string; followed_user_id: string; type: 'follow' | 'unfollow' }
    GiveRewardClick: { reward_user_id: string }
    GiveRewardConfirm: { type: 'default' | 'customized'; gems_count: number; reward_user_id: string }
    UserProfileShareClick: { user_id: string }
    BlockSuccess: { creator_id: string; bot_id: string }
    UnblockDialogShow: Unblocked
    /**
     * Looser than the dialog before it: the creator's data may be incomplete or absent, and
     * `creator_id` may be given by itself where only the id is known.
     */
    UnblockSuccess: Partial<Unblocked> & { creator_id?: string }
    BlockListShow: undefined

    // Earnings
    EarningsPageShow: { available_quors: number; pending_quors: number }
    EarningsPeriodTabClick: { type: string }
    EarningsDetailsTabClick: { type: string }

    // Contests
    ContestPageShow: { contest_id: string; contest_name: string; contest_status: number; from: string }
    ContestCreateClick: { contest_id: string; from: string; create_type: string }
    ContestSortClick: { contest_id: string; sort_type: string; section: string }
    /**
     * `position` starts at 1 here, so the first entry of an array, with index 0, is sent as 1. The
     * click has the same keys and also names the section.
     */
    ContestEntryShow: ContestEntry & { sort_type: string }
    ContestEntryClick: ContestEntry & { sort_type: string; section: string }

    // Writing stories
    StoryUgcEditorShow: StoryFlow & { initial_step: number }
    StoryUgcStepShow: StoryFlow & { step_name: string; step_index: number; navigation_source: string }
    StoryUgcStepNextClick: StoryFlow & {
      step_name: string
      validation_result: 'success' | 'fail'
      invalid_field_count: number
      first_invalid_field: string
    }
    /**
     * `furthest_step` is the highest step reached, which needn't be the one where the user left.
     * `has_user_content` and `draft_saved` are separate, so that content which was given up can be
     * recognised.
     */
    StoryUgcEditorExit: StoryFlow & {
      exit_reason: 'back' | 'discard'
      furthest_step: number
      duration_ms: number
      has_user_content: boolean
      draft_saved: boolean
    }
    /**
     * The intersection with `Record` lets callers add keys of their own, while the keys of the
     * flow stay checked. The values must be strings, numbers, booleans or lists of strings; nested
     * objects don't fit. A misspelt additional key goes unnoticed, so check such names by hand.
     */
    StoryUgcSubmitClick: StoryFlow & { submit_attempt_id: string } & Record<
        string,
        string | number | boolean | string[]
      >
    /**
     * `submit_attempt_id` links the result to its click. `flow_id` alone isn't enough, since one
     * visit to the editor can contain several attempts.
     */
    StoryUgcSubmitResult: StoryFlow & {
      submit_attempt_id: string
      story_id: string
      bot_id: string
      result: string
      stage: string
      error_code: string
      duration_ms: number
    }
    StoryUgcDraftCreated: StoryFlow & { first_content_section: string }
    /**
     * Measured from the moment the editor was shown, not from the submission, whose duration is in
     * `StoryUgcSubmitResult`.
     */
    StoryUgcCreateSuccess: StoryFlow & { story_id: string; bot_id: string; duration_from_editor_show_ms: number }
    StoryUgcChatOpenResult: StoryFlow & {
      story_id: string
      bot_id: string
      result: string
      error_stage: string
      duration_ms: number
    }
    StoryUgcWorldTemplatePickerShow: StoryFlow & { has_existing_world: boolean }
    StoryUgcWorldTemplateApply: StoryFlow & { replace_existing: boolean }
    /**
     * Sent before anything is drawn, so it has no `task_id`, and the gems are an estimate. What
     * was really charged follows in `StoryUgcImageGenerateResult`.
     */
    StoryUgcImageGenerateClick: StoryFlow & {
      target_type: string
      style_id: string
      tier_id: string
      requested_count: number
      has_reference: boolean
      selected_character_count: number
      estimated_gems: number
    }
    /**
     * Belongs to the same task as the final result and is matched to it by `task_id`. It tells how
     * long the user waited for the first picture, while the final event covers the whole task.
     */
    StoryUgcImageFirstResultShow: StoryTask & { first_result_duration_ms: number; visible_result_count: number }
    /**
     * Successes and failures are counted separately, because a task can ask for several pictures.
     * If 4 were requested and 1 failed, the counts are 3 and 1.
     */
    StoryUgcImageGenerateResult: StoryTask & {
      result: string
      success_count: number
      failed_count: number
      charged_gems: number
      duration_ms: number
      failure_code: string
    }
    /**
     * An upload isn't a drawing task, so this builds on `StoryFlow` and has no `task_id`. `stage`
     * tells how far the upload came.
     */
    StoryUgcImageUploadResult: StoryFlow & {
      target_type: string
      result: string
      stage: string
      duration_ms: number
    }
    StoryUgcImageSourceClick: StoryFlow & StoryPicture & { existing_image_count: number }
    StoryUgcImageSelectConfirm: StoryFlow & StoryPicture & { selected_count: number }
    /**
     * Stands without `StoryFlow`, whose required `flow_id` belongs to a visit to the editor; here
     * `draft_id` leads to the saved work.
     */
    StoryUgcDraftResumeClick: { draft_id: string; saved_step: number; draft_age_ms: number; entry_from: string }

    // Making characters
    StoryUgcCreateEntryShow: { entry_from: string }
    StoryUgcCreateEntryClick: { entry_from: string }
    WorldTemplateCreateEntryClick: { entry_from: string }
    CreateBotPageShow: { from: string }
    /**
     * The following steps up to the choice of a style share this shape. `action` tells whether the
     * user came to the page by going on or by going back, so a step can be reported more than once
     * for the same character.
     */
    CreateBotProfileShow: CreationStep
    AIGenerateShow: CreationStep
    CreateBotAddDetailsShow: CreationStep
    CreateBotVisibilityShow: CreationStep
    CreateBotNameShow: CreationStep
    CreateBotIdentityShow: CreationStep
    CreateBotGenderShow: CreationStep
    CreateBotVoiceShow: CreationStep
    CreateBotTagsShow: CreationStep
    CreateBotBioShow: CreationStep
    CreateBotPromptShow: CreationStep
    CreateBotStyleShow: CreationStep
    CreateBotInputNameClick: PhotoType
    CreateBotInputIdentityClick: PhotoType
    CreateBotInputHiddenSecretClick: PhotoType
    CreateBotInputDescriptionClick: PhotoType
    CreateBotInputGreetingClick: PhotoType
    CreateBotInputBioClick: PhotoType
    CreateBotIdentitySuggestedClick: { click_type: 'refresh' | 'words' }
    CreateBotTagsSuggestedClick: { click_type: 'suggested' }
    CreateBotConversationStyleClick: PhotoType
    /**
     * Tags, bio and voice also say whether the character is new or being changed, which the input
     * events above leave out.
     */
    CreateBotTagsClick: PhotoType & { page_type: PageType }
    CreateBotBioClick: PhotoType & { page_type: PageType }
    CreateBotVoiceClick: PhotoType & { page_type: PageType }
    CreateBotVoiceAudition: { page_type: PageType; voice_id: string }
    ProfileLoadingView: { status: 'loading' | 'generated' }
    CustomizeBotPreviewShow: { page_type: PageType; step: string }
    CustomizeBackDialogShow: { page_type: PageType }
    /**
     * The four `lack_` values name what was still empty when the user left. They are required, so
     * a filled text has to be reported as false and not left out.
     */
    CustomizeBackDialogExit: {
      page_type: PageType
      from: string
      click_type: 'exit_save' | 'exit_discard'
      lack_name: boolean
      lack_identity: boolean
      lack_history: boolean
      lack_description: boolean
    }
    CustomizeSubmitSuccess: Submission
    /**
     * `Bot` stands here by itself because `Partial<Submission>` makes the character's keys
     * optional as well. The intersection requires them again, and leaves only the rest of the
     * submission optional. `error_code` must be given even when it is null.
     */
    FeatureSubmitFailed: Bot &
      Partial<Submission> & { error_code: number | null; error_msg: string; next_available_time?: number }
    /** The service was not reached. */
    CreateBotSubmitInformationFailed: { errorMessage: string }
    CreateStyleShow: { style_name: string; style_id: number; from: string }
    CreateStyleClick: { action: string; style_name: string; style_id: number; from: string }
    SuggestedPromptChange: undefined
    PromptGenerateDialogShow: undefined
    PromptGenerateSuccess: Bot
    PromptCopyClick: Bot
    PhotoOptionShow: undefined
    ShareMediaClick: Bot & { from: string }
    ShareMediaSuccess: Bot & { from: string }
    VideoDownloadClick: Bot & { from: string }
    VideoDownloadSuccess: Bot & { from: string }
    AIRegenerateClick: { type: string }
    AIRegenerateConfirm: { type: string }
    SelfiePromptShow: Bot & { from: string; times: number }
    SelfieLoadingShow: { from: string; model_id: string }
    /**
     * `page_from` distinguishes pictures chosen in a chat from those chosen on the page where they
     * were made.
     */
    SelfieSelectShow: Bot & { from: string; page_from: 'chat_page' | 'generate' }
    SelfieAllClick: Bot & { from: string }
    /**
     * Gathers many outfits in one event, with a list of those seen and a list of those tapped,
     * instead of sending one event for each.
     */
    OutfitStats: Bot & { impression: readonly string[]; click: readonly string[] }
    ComicPageShow: Bot & { type: string }
    ComicScriptPageShow: Bot & { panel_count: number; restored: boolean }
    PromptGenerateClick: { text_input: 'empty' | 'not_empty'; from: string }
    SelfieModelSelectClick: { from: string }
    SelfieModelSelectSuccess: { from: string; model_id: string }
    ImageSaveSuccess: Bot & { image_type: string; from: string; page_count: number }
    ImageSaveFailed: { type: string }
    SaveWithoutWatermarkPopupShow: undefined
    ComicLanguageSelect: Bot & { language: string }
    ComicModeSwitch: Bot & { mode: string }
    ComicMemoryTabSwitch: Bot & { tab: string }
    ComicSelectMemoriesClick: Bot
    ComicSelectMemoriesSave: Bot & { count: number }
    ComicPlotEdit: Bot
    ComicPersonaEdit: Bot & { type: 'user' | 'bot' }
    ComicColorSelect: Bot & { type: 'color' | 'black' }
    ComicStyleSelect: Bot & { type: string }
    ComicUserRefImageUpload: Bot
    ComicCharRefImageUpload: Bot
    ComicPanelCardClick: Bot & { click_type: 'edit' | 'add' | 'delete' }
    ComicPanelEditCardShow: Bot
    ComicPanelFieldEdit: Bot & { field_name: string }
    ComicScriptConfirmClick: Bot
    ComicNextpageButtonClick: Bot
    /**
     * `is_nextpage` keeps a further page of a comic apart from its beginning, although both finish
     * with this event.
     */
    ComicGenerateSuccess: Bot & { task_id: string; is_nextpage: boolean }
    RedrawingUpLoadPhoto: { has_face: boolean }
    SelfieOutfitShow: Bot & { from: string; outfit_id: string; outfit_name: string }
    SelfieOutfitClick: Bot & { from: string; outfit_id: string; outfit_name: string }
    BigImageShow: Bot & { from: string }
    BigVideoShow: Bot & { from: string; type: 'official' | 'user' }
    SelfieGuidanceShow: { from: string; step: number }
    SelfieFeedbackDialogShow: Bot
    SelfieFeedbackSuccess: Bot & { with_select: boolean; from: string }
    ChangeOutfitClick: Bot & { from: string }
    /**
     * Has no character, unlike `ComicGenerateStart`. `outfit_id` and `model_id` may be left out,
     * but `style_list` must be given, as an empty list if need be.
     */
    SelfieGenerateStart: {
      from: string
      use_auto_prompt: boolean
      style_list: readonly string[]
      outfit_id?: string
      model_id?: string
    }
    ComicGenerateStart: Bot & { style: string; color: 'color' | 'black'; language: string; type: string }
    /**
     * `select_count` and `final_count` are separate numbers, so that a choice that changed later
     * remains visible.
     */
    CustomBotStarSelfieComment: Bot & {
      score: number
      feedback: boolean
      from: string
      has_reference: boolean
      use_auto_prompt: boolean
      select_count: number
      final_count: number
    }
    CreateBotUploadReferencePhotoSuccess: { from: string }
    CreateBotUploadReferencePhotoFailed: { from: string }
    CreateBotReferenceImgReviewFailed: { from: string; reason: string }
    CreateBotAutoPromptClick: { type: 'upload' | 'local' }
    CreateBotAutoPromptSuccess: { type: 'upload' | 'local' }
    CreateBotProfileUploadClick: undefined
    CreateBotProfileUploadSuccess: undefined
    CreateBotProfileCropClick: undefined
    CreateBotProfileCropDone: undefined
    /**
     * Null says that no theme was involved. The key itself is required here and in
     * `AIAutofillGenerated`, so callers can't forget to decide.
     */
    AIAutofillClick: { theme: string | null }
    AIAutofillGenerated: { theme: string | null }
    EditCharacterPageShow: Bot & { from: string }
    EditDraftShow: { from: string }
    EditDraftClick: undefined
    DeleteDraftDialogShow: undefined
    DeleteDraftDialogConfirm: undefined

    // Albums, and what creators ask for their characters
    CharPhotoUpload: Bot
    CharMediaDeleteDialogShow: Bot & { media_type: string }
    CharMediaDeleteSuccess: Bot & { media_type: string }
    FeaturedButtonClick: Bot & { photo_count: number }
    FeaturedSubmitShow: Bot & { photo_count: number }
    FeaturedRequirementShow: Bot & { photo_count: number }
    FeaturePhotoProgressToastShow: Bot & { photo_count: number }
    FeaturedSubmitConfirm: Bot & { photo_count: number }
    BotAppealPageShow: Appeal & Review
    BotAppealSubmit: Appeal & { appeal_content_length: number }
    BotAppealSubmitSuccess: Appeal
    /**
     * `failure_reason` is always a string, whereas `error_code` may be null, for a failure that
     * has no code.
     */
    BotAppealSubmitFailed: Appeal & { failure_reason: string; error_code: number | null }

    // Comments
    BotCommentShow: { from: string }
    PhotoCommentShow: Bot
    /**
     * Has the same shape as `CommentReplySuccess`, so a tap and a finished reply can be compared
     * key by key. Change both together.
     */
    CommentReplyClick: Bot & { url: string; to: 'global' | 'other_user'; creator: boolean; type: 'img' | 'bot' }
    CommentReplySuccess: Bot & { url: string; to: 'global' | 'other_user'; creator: boolean; type: 'img' | 'bot' }
    CommentReportClick: Bot & CommentPlace
    /**
     * `reason` is a changeable array, so a `readonly` list has to be copied before it can be
     * passed, unlike the lists in most other events.
     */
    CommentReportSuccess: Bot & CommentPlace & { reason: string[] }
    CommentDeleteClick: Bot & CommentPlace
    CommentDeleteSuccess: Bot & CommentPlace

    // Collections
    CollectionItemClick: { collection_id: string; from: string; creator_id: string }
    CollectionDetailShow: { collection_id: string; source: 'self' | 'other_profile' }
    CollectionCreateClick: undefined
    CollectionCreatePageShow: undefined
    CollectionTitleEdit: undefined
    CollectionDescEdit: undefined
    CollectionPublicToggle: { status: boolean }
    CollectionContinueClick: undefined
    CollectionAddCharPageShow: undefined
    CollectionCharFilterClick: { type: 'feature' | 'all' }
    CollectionCharSelect: { action: 'select' | 'deselect'; bot_id: string }
    CollectionAddCharDone: { count: number }
    CollectionCreateStart: undefined
    CollectionCreateFail: { reason: string }
    CollectionCreateSuccess: { collection_id: string }
    CollectionEditClick: { collection_id: string }
    CollectionEditSuccess: undefined
    CollectionDeleteClick: undefined
    CollectionDeleteConfirm: undefined
    CollectionDeleteSuccess: undefined
    CollectionManageShow: { collection_id: string }
    CollectionCharRemove: { collection_id: string; count: number }
    CollectionSaveOrder: { collection_id: string }
    CreatorProfileTabClick: { creator_id: string; tab: string }

    // Conversations
    MessageSearchClick: Partial<Chat>
    ConversationSwiped: Conversation & { swipe_type: string }
    ConversationSwipedClick: Conversation & Partial<Bot> & { action_type: string }
    MessageFavoriteClick: Partial<Bot> & { conversation_id: string }
    MessageUnfavoriteClick: Partial<Bot> & { conversation_id: string }
    ChatDeleteHistoryDialogShow: Bot
    ChatDeleteHistoryDialogClick: Bot & { click_type: string; from: string }
    UnmatchDialogShow: Bot & { from: string }
    UnmatchSuccess: Bot & { click_type: string; from: string }

    // The chat
    ChatPageShow: Chat & Visit & { from: string; collection_id?: number | string; tag_name?: string }
    ChatPageClose: Chat & Visit
    ChatPageLongPress: Chat
    ChatMoreClick: Chat
    JumpToChatBottomClick: Chat
    JumpToChatTopClick: Chat
    ActionButtonClick: Bot & Partial<Chat>
    SocialAccountLinkClick: Bot & Partial<Chat> & { from: string; account_type?: string; link: string }
    SendPicClick: Chat
    MessageSendStart: Chat & { messageType: string; from: string }
    FirstMessageSend: Chat & { messageType: string; messageId: string; from: string }
    NewUserSendMessage: Chat & { from: string; swipe_times: number }
    /**
     * `intervalTime` is a string here but a number in `VoiceCallPopupClose`. Convert the measured
     * time before passing it, for example 12 to '12'.
     */
    MessageReceived: Chat & { messageId: string; messageType: string; intervalTime: string; filter: boolean }
    ConversationEnd: Chat & {
      conversation_length: number
      retry_times_total: number
      retry_times_unique_message: number
    }
    DeepChatTriggered: Bot & { from: string }
    NextDayChatContinue: Bot & { from: string }
    TextToVoiceClick: Chat
    AudioPlayErrEvent: { reason: string }
    /**
     * `manual` accepts nothing but true, so this event can't be used for a start that the app
     * makes by itself. The same holds for the event that ends listening, where `endRecognize` is
     * fixed to false.
     */
    STTStartListen: { manual: true }
    STTStopListen: { manual: true; endRecognize: false }
    /**
     * Lists its ids itself instead of using `Chat`, so it can be sent where only the ids are at
     * hand. `will_retry` tells a failure that is tried again from a final one; count only the
     * latter as lost.
     */
    SelfiePickFailed: {
      task_id: string
      bot_id: string
      chat_bot_id: string
      source: string
      image_count: number
      is_network_error: boolean
      will_retry: boolean
      error_code: number | null
      error_msg: string
    }
    GenerateAudioErr: Chat & { error: string; from: string }
    /**
     * `cost_time` is a string here, while `UploadFile` and `JoinChannelSuccess` give numbers under
     * the same name. The three can't be averaged together without converting them.
     */
    MessageGenerateAudio: Chat & {
      message_id: string
      word_count: number
      cost_time: string
      current_mode: number
      msg_type: string
    }
    VoiceMessageChargeShow: Chat
    AutoplayTipShow: Chat
    /**
     * The recording events carry `voiceId` from start to end, so the pauses, the sending and a
     * failure can be assigned to one recording. They also need the whole chat.
     */
    VoiceMsgRecordClick: Chat & { voiceId: string }
    VoiceMsgRecordPause: Chat & { voiceId: string; duration: number }
    VoiceRecordResume: Chat & { voiceId: string }
    VoiceRecordDelete: Chat & { voiceId: string }
    VoiceMsgRecordSend: Chat & { voiceId: string; total_duration: number }
    VoiceMessageRecordFailed: Chat & {
      voiceId: string
      total_duration: number
      reason?: string
      failed_reason?: string
    }
    MessageVoiceClick: undefined
    MessageVoicePlaySuccess: undefined
    MicrophoneRequestShow: Chat & { request_type: 'quorvel' }
    CoreMemoryIconClick: undefined

    // Calls
    VoiceCallButtonClick: Bot
    VoiceCallPageShow: Bot & { from: CallStart }
    VoiceCallMuteClick: Bot & { click_type: 'mute' | 'unmute' }
    VoiceCallSpeakerClick: Bot & { click_type: 'speaker_on' | 'speaker_off' }
    VoiceCallLeaveClick: Bot & { from: string }
    /**
     * Sent once the length is known. Free and paid time are given separately beside the whole run,
     * and `from` repeats how the call was begun, in the words of `VoiceCallPageShow`.
     */
    VoiceCallEnd: Bot & {
      call_run_seconds: number
      free_duration: number
      gem_duration: number
      from: CallStart
      type: string
      last_discount_time: number
      message_mode: string
    }
    VoiceCallBgSwipe: Bot
    VoiceCallFeedbackShow: Bot
    VoiceCallFeedbackSuccess: Bot & { star: number; feedback: boolean; call_run_seconds: number }
    LevelLimitDialogShow: Bot & { from: string }
    SelfieSendSuccess: Bot & { selfie_count: number }
    SelfiePromptNoteClick: undefined
    CreateNewSelfiePromptNoteClick: undefined
    ApplySelfiePromptNote: undefined
    SaveSelfiePromptNote: { type: 'add' | 'update' }
    DeleteSelfiePromptNote: undefined
    VideoSelectClick: Bot & { from: string; style_id: string }
    VideoStyleShow: Bot & { from: string; style_id: string }
    VideoRegenerateClick: Bot & { from: string; style_id: string }
    VideoLoadingShow: Bot & { from: string; style_id: string }
    /**
     * Works like `OutfitStats`: two lists of ids or names for a whole view, those seen and those
     * tapped.
     */
    VideoStyleStats: Bot & { impression: readonly string[]; click: readonly string[] }
    VideoUploadPhotoClick: Bot
    VideoButtonClick: Bot & { from: string; videoType: string }
    VideoStyleClick: Bot & { from: string; style_id: string; name: string }
    VideoGenerateClick: Bot & { from: string; style_id: string; selected_model_duration: string; audio: 'on' | 'off' }
    /** `duration`: how long it took, in seconds. */
    VideoGenerateSuccess: Bot & {
      from: string
      style_id: string
      duration: number
      selected_model_duration: string
      audio: 'on' | 'off'
    }
    GenVideoStarComment: Bot & { from: string; style_id: string; score: number; feedback: boolean }
    /**
     * For a task that never came into being, so there is no `video_id`. `VideoTaskErrorOccurred`
     * is for one that exists, and names it.
     */
    VideoGenerateCreateTaskFailed: { from: string; error_code: number | null; error_msg: string }
    VideoTaskErrorOccurred: { from: string; video_id: string; error_code: number | null; api_error: string }
    AddToMomentDialogShow: Bot
    AddToMomentClick: Bot
    AddToMomentSkipClick: Bot
    BigImageVoteClick: Bot & { from: string; vote: string; likeCount: number }
    CallCardShow: Chat
    VoiceCallPopupShow: Bot
    VoiceCallPopupClick: { click_type: 'answer' | 'hang_up' }
    VoiceCallPopupClose: { intervalTime: number }
    CallPageZoomOutClick: undefined
    CallPageZoomInClick: undefined
    JoinChannelSuccess: { uid: number; channel_id: string; cost_time: number }
    AgoraAgentStateChanged: { channel_id: string; state: string }
    /**
     * `LineSummary` adds 16 required numbers: 3 with plain names, 3 for the bitrate, 4 for loss
     * and frozen time, 4 for delay and jitter, and 2 for quality. `loss_avg_pct` and
     * `jitter_max_ms` are examples of names that the patterns produce. `remote_uid` is null when
     * no other side is known.
     */
    OnAgoraQualitySummary: { channel_id: string; local_uid: number; remote_uid: number | null } & LineSummary
    FreeCallTipShow: undefined
    FreeCallTipHideClick: undefined
    HangUpRequestShow: undefined
    /**
     * The key is written `clicktype`, without the underscore that other events have. It must be
     * passed exactly so.
     */
    HangUpRequestClick: { clicktype: 'yes' | 'no' }
    CountdownDialogShow: Chat
    SelfieUnlockTip: Chat
    VideoUnlockTip: Chat
    ComicTipShow: Chat
    StoryImageGenerateClick: Chat & SceneClick
    StoryImageGenerateConfirm: Chat & SceneClick & { result: boolean }
    RatingDialogClick: Chat & { click_type: string }
    RatingDialogReviewSend: Chat & { message_id: string }
    GoOnButtonClick: Chat & { click_count: number }
    ResendClick: Chat
    /**
     * `message_mode` is a number in the message events, but a string in `VoiceCallEnd` and in the
     * payment dialogs. Don't hand one on as the other.
     */
    MessageRegenerate: Chat & { messageId: string; messageType: string; message_mode: number }
    MessageEdit: Chat & { messageId: string; message_mode: number }
    MessageLongPressShow: Chat & Message
    MessageLongPressClick: Chat & Message & { click_type: string; message_mode: number }
    MessageRewindDialogShow: Chat & Message
    /**
     * Begins with a small letter, unlike its neighbours. Names are compared exactly, so
     * `MessagePin` would be another, undeclared event.
     */
    messagePin: Chat & { type: string; message_id: string; message_type: string }
    MessagePinnedPageShow: Bot
    HistoryPageShow: Bot & { history_count: number; max_history_count: number; current_history_id: string }
    HistoryClick: History
    HistoryApply: History
    /**
     * `error_code` must be given, if only as null, while `error_msg` can be left out when there is
     * no text.
     */
    HistoryApplyFailed: History & { error_code: number | null; error_msg?: string }
    HistoryDelete: Bot & { history_id: string }
    NewChatHistory: Bot & { history_id: string }
    MessageSearchTap: Chat & { from: string }
    MessageSearchClear: Chat
    MessageSearchResultShow: Chat & { result_count: number }
    /**
     * `to_index` is the result that the search moves to, and `result_count` the number of results,
     * which gives the index its meaning.
     */
    MessageSearchNavClick: Chat & { direction: 'up' | 'down'; to_index: number; result_count: number }
    MessageSearchCancel: Chat & { search_cnt: number; nav_cnt: number; last_result_count: number }

    // The page of a chat
    DetailsPageShow: Bot & { from: string }
    PermanentMemorySwitchClick: { action: 'on' | 'off' }
    ExportChatSheetShow: undefined
    ExportChatsClick: Bot & { from: string }
    ExportChatsSuccess: Bot & { from: string }
    ChatReportClick: Bot
    ChatReportSend: Bot
    ChatFeedbackClick: Bot
    ChatFeedbackSend: Bot
    BlockDialogShow: Bot & { from: string }
    CustomizeVoiceShow: Bot & { from: 'official_bot' | 'custom_bot' }
    CustomizeVoiceApply: Bot
    GoOnButtonSetting: Bot & { status: 'on' | 'off' }
    AwayMsgClick: Bot & { status: 'on' | 'off' }
    FiltersPageShow: Bot & { message_id: string }
    MessageModePageShow: Bot & { from: string }
    /**
     * Sent also when the selection fails, so `success` has to be read before counting it.
     * `MessageModeApply` has no such value.
     */
    MessageModeSelect: Bot & { mode: string; success: boolean; from: string }
    MessageModeApply: Bot & { mode: string; from: string }
    MessageModePopupShow: { mode_name: string }
    MessageModePopupClick: { mode_name: string }
    TrialBannerClick: undefined

    // Stories
    StoryCustomizeButtonClick: undefined
    StoryCustomizePageShow: undefined
    StoryCustomizeSectionClick: { sectionKey: string; value: number; name: string }
    StoryCustomizeApplyClick: undefined
    /**
     * One event for all sections together, as a list of the same three values that a single click
     * carries.
     */
    StoryCustomizeApplySuccess: { sections: { sectionKey: string; value: number; name: string }[] }
    StoryCustomizeResetClick: undefined
    StoryCustomizeResetSuccess: undefined
    StoryCompensationGemsClaimSuccess: undefined
    StoryModePayDialogShow: StoryPayment
    /**
     * Repeats the whole dialog and adds the answer, which must be one of three words.
     * `dialog_type` still says which dialog was answered.
     */
    StoryModePayDialogClick: StoryPayment & { click_type: 'continue_and_send' | 'earn_gems' | 'cancel' }
    TrialEndDialogShow: { message_mode: string }
    TrialEndDialogClick: { message_mode: string; click_type: 'send' | 'close' }

    // Gems
    TransactionShow: undefined
    GemGuidanceShow: { from: string }
    TaskPageShow: { from: string }
    TaskGoClick: TaskClick
    TaskClaimedClick: TaskClick
    WatchAdClick: { from: string }
    GemsAdClaimFailed: { error_msg: string; error_code: number | null }
    /** What an advertiser's plug-in tells. */
    AdEvent: { event: string; from: string }
    ExchangeGemsDialogShow: { available_quors: number }
    ExchangeGemsConfirmClick: { quors_amount: number; gems_amount: number }
    /**
     * Reports both outcomes in one event, so look at `result` before adding up the amounts. Only
     * the confirming click tells the gems.
     */
    ExchangeGemsResult: { result: 'success' | 'fail'; quors_amount: number }
    DecorationPageShow: { from: string }
    DecorationsTabChange: { from: string; type: string }
    DecorationCardClick: { from: string; type: string; decoration_id: string }
    DecorationSaveClick: { from: string; type: string; decoration_id: string }
    DecorationRemoveClick: { from: string; type: string; decoration_id: string }
    CreatorLevelPageShow: { page: string; from: string }
    CreatorLevelRulesClick: undefined
    CreatorChatBubbleClick: { creator_level: number; current_user_level: number }
    CreatorAvatarFrameClick: { creator_level: number; current_user_level: number }
    CreatorChatBubbleApplied: { level: number }
    CreatorAvatarFrameApplied: { level: number }
    CreatorScoreDetailShow: undefined
    CreatorLeaderboardShow: { from: string }
    CreatorLeaderboardClick: undefined
    CreatorRankTabChange: { tab: string }
    DataCenterTabClick: { tab: string }
    CollectionTabClick: undefined
    CreateNoteClick: undefined
    CreateAICharacterTipShow: undefined
    CreatorClubClick: undefined
    CreatorLevelUpShow: { from_level: number; to_level: number; score: number; reward_amount: number; user_id: string }
    RewardGems: { number: number; from: string; type: string }

    // Sharing a part of a chat
    ChatSharePageShow: Bot
    ChatSharePageShareClick: Bot & { link: string; count: number }
    ChatSharePageGenerateClick: Bot & { count: number }
    ChatShareGenerateImageFailed: { reason: string }
    ChatSharePhotoSaveClick: Bot
    ChatSharePhotoShareClick: Bot

    // Chat starters
    ChatShortcutShow: undefined
    ChatShortcutTabChange: { tab: string }
    ChatShortcutClick: { type: string }
    ChatShortcutChange: undefined
    ChatShortcutSaveSuccess: undefined

    /**
     * `model_not_chosen` is null when there is no other model to name. `chooseByUser` separates
     * real decisions from replies that were settled without one; leave the latter out when
     * comparing models.
     */
    MultiReplyChoose: Chat & {
      message_id: string
      model_chosen: number
      model_not_chosen: number | null
      ab_test: string
      rank: number
      chooseByUser: boolean
    }

    // Novels
    NovelCardShow: NovelCard
    NovelCardClick: NovelCard
    NovelDetailShow: { novel_id: string; source?: string }
    NovelStartClick: { novel_id: string; story_mode?: string; entry_point: string; has_history: boolean }
    NovelOpeningContinueClick: { novel_id: string }
    NovelFirstSentenceShow: { novel_id: string; duration_ms: number }
    NovelOptionsShow: { novel_id: string; option_count: number }
    /**
     * `option_id` may be absent, but the position is required, so an option without an id can
     * still be found within its novel.
     */
    NovelOptionClick: { novel_id: string; option_id?: string; option_position: number }
    NovelFreeInputSubmit: { novel_id: string }
    NovelSettingPageShow: Bot & { novel_id: string }

    // Memories
    CoreMemoryBadgeShow: undefined
    CoreMemoryToastShow: undefined
    CoreMemoryButtonClick: Bot & { from: string }
    CoreMemoryPageShow: { type: string }
    CoreMemoryDetailClick: undefined
    PinnedMemoryEdit: undefined
    PinnedMemorySaveSuccess: undefined
    PermanentMemoryInactiveShow: undefined
    PermanentMemoryDeleteSuccess: { count: number }
    PermanentMemoryDialogShow: undefined
    PermanentMemoryEnable: undefined
    PermanentMemoryClose: undefined
    PermanentMemoryDialogClick: { action: 'enable' | 'close' }
    // Only sent while debugging the memory
    MirabendHookStart: MemoryWork
    MirabendHookDone: MemoryWork
    MirabendHookFail: MemoryWork & { error: string }
    /**
     * Names only the waiting time in milliseconds, without event or character, so it can't be
     * matched to a single piece of memory work like the three above.
     */
    MirabendBuildMemoryParamTimeout: { ms: number }
    MirabendBuildMemoryParamFail: { error: string }
  }
}
