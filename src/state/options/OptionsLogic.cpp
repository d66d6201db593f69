/*
 * Owns the single table of options and connects it to the process-wide events of this namespace.
 * While a subscription exists, a change to a table option runs its `onChange` handler, which
 * raises the matching event. Settings kept outside the table, such as the arrow, the avatar and
 * the pass options, have setters that store the value and raise their event directly, so they need
 * no subscription.
 */
#include "state/options/OptionsLogic.h"

#include "core/app/ApplicationLogic.h"
#include "core/config/EnvironmentConfig.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/util/JexUtilities.h"
#include "engine/files/Settings.h"
#include "engine/sound/SoundSource.h"
#include "net/transport/ClientSession.h"
#include "options/sound/Volumes.h"
#include "state/game/GameLogic.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/device/DeviceLogic.h"
#include "ui/device/ScreenSize.h"
#include "ui/links/ExternalLinkLogic.h"

namespace OptionsLogic {
// `handednessKey` must stay equal to the key of the two handedness options in the table, since all
// of them work on one setting, which is true for left-handed players.
static constexpr const char *arrowKey = "ARROW", *expandedKey = "EXPANDEDUI", *handednessKey = "HANDEDNESS";

static ProcessWide<std::shared_ptr<OptionsTable>> table;
// The table is built on first use, because its constructor already reads the device, the display
// and the settings. It is not replaced afterwards, so references to its options stay valid.
OptionsTable& Options() {
  if (!*table) *table = std::make_shared<OptionsTable>();
  return **table;
}
void SetOptionsToDefault() {
  // `Reset` raises no `onChange`, so open screens must read the options again themselves.
  for (Option* option : Options().resetOptions) option->Reset();
}

static ProcessWide<Ref<Object>> subscription;  // owns the event handlers

static void Tell(Option& option, Change& event) {
  // Capturing the event by reference is fine because the events live as long as the process.
  option.onChange.Add(*subscription, [&event] { event->Raise(); });
}
template <class T>
static void ForwardChanges(ValueOption<T>& option, ChangeTo<T>& event) {
  // Sends what `Get` returns rather than the stored value, so inverted options report what the
  // player sees.
  option.onChange.Add(*subscription, [&option, &event] { event->Raise(option.Get()); });
}
static void ForwardHandedness(BoolOption& isRightHanded) {
  // The option is true for right-handed players but the event is true for left-handed ones, hence
  // the negation. `Set(true)` stores false, `Get` returns true, and the event carries false.
  isRightHanded.onChange.Add(*subscription, [&] { OnAvatarHandednessChange->Raise(!isRightHanded.Get()); });
}

// Each call makes a new owner in place of the old one, so handlers from an earlier subscription do
// not pile up. Add a line here for a new option whose change others must hear about.
void SubscribeToOptionEvents() {
  *subscription = New<Object>();
  OptionsTable& options = Options();
  Tell(options.screenResolution, ScreenSize::onChange);
  Tell(options.shadowsEnabled, OnShadowsChange);
  ForwardChanges(options.phigolfOptIn, OnPhigolfOptInChange);
  ForwardChanges(options.phigolfUseRealClub, OnPhigolfClubTypeChange);
  ForwardChanges(options.phigolfAvatarEnabled, OnPhigolfShowAvatarChange);
  ForwardChanges(options.phigolfAutoPuttEnabled, OnPhigolfAutoPuttChange);
  ForwardHandedness(options.phigolfLeftHanded);
  ForwardChanges(options.skyTrakOptIn, OnSkyTrakOptInChange);
  ForwardHandedness(options.skyTrakLeftHanded);
  ForwardChanges(options.swingMeterOption, OnSwingMeterChange);
  ForwardChanges(options.approachGridEnabled, OnApproachGridChange);
  Tell(options.puttingPowerEnabled, OnPuttingPowerChange);
  Tell(options.slowMeterEnabled, OnSlowMeterChange);
  Tell(options.chatEnabled, OnChatOptionChange);
  Tell(options.shotDisplayEnabled, OnShotDisplayOptionChange);
  Tell(options.unitMeasurement, OnUnitMeasurementChange);
  Tell(options.onlineAvailability, OnOnlineAvailabiltyChange);
  // Both volumes share one handler that recalculates the effects volume as a whole. The cast gives
  // both pointers the same type, without which the list has no element type.
  for (FloatPrefOption* volume : {&options.masterVolume, static_cast<FloatPrefOption*>(&options.soundEffectsVolume)}) {
    volume->onChange.Add(*subscription, [] { SoundEffects::SetVolume(SoundLogic::SFXVolume()); });
  }
  Tell(options.musicVolume, OnMusicVolumeChange);
  ForwardChanges(options.puttGridDotSpeed, OnPuttGridDotChange);
}
void UnsubscribeFromOptionEvents() { *subscription = nullptr; }

// The player's record stores the option as two flags.
using Flag = std::optional<std::int32_t>;
static AutoActivateOption ReadAutoActivate(Flag Player::* activate, Flag Player::* allowFund) {
  const auto& player = PlayerLogic::CurrentPlayer();
  // An unset flag is not equal to 1, so it reads as `None`, like a missing player.
  if (!player || player.get()->*activate != 1) return AutoActivateOption::None;
  // With activation on, a fund flag of 0 or unset gives `UseOnly`, 1 gives `PurchaseUse`, and
  // another number such as 2 gives `None`, so that nothing is bought on unknown data.
  switch ((player.get()->*allowFund).value_or(0)) {
    case 0: return AutoActivateOption::UseOnly;
    case 1: return AutoActivateOption::PurchaseUse;
    default: return AutoActivateOption::None;
  }
}
static void WriteAutoActivate(Flag Player::* activate, Flag Player::* allowFund, AutoActivateOption option) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!player || !IsDefined(option)) return;
  // The comparisons become 0 or 1: `None` writes 0 and 0, `UseOnly` 1 and 0, `PurchaseUse` 1 and
  // 1. `ReadAutoActivate` turns each pair back into the same option.
  player.get()->*activate = option != AutoActivateOption::None;
  player.get()->*allowFund = option == AutoActivateOption::PurchaseUse;
}

AutoActivateOption PassOption() { return ReadAutoActivate(&Player::autoActivateCCPass, &Player::autoAllowCCPassFund); }
void SetPassOption(AutoActivateOption option) {
  WriteAutoActivate(&Player::autoActivateCCPass, &Player::autoAllowCCPassFund, option);
  OnPassOptionChange->Raise(option);
}
AutoActivateOption SponsorActivateOption() {
  return ReadAutoActivate(&Player::autoActivateSponsorship, &Player::autoAllowSponsorshipFund);
}
void SetSponsorActivateOption(AutoActivateOption option) {
  WriteAutoActivate(&Player::autoActivateSponsorship, &Player::autoAllowSponsorshipFund, option);
  OnSponsorActivateOptionChange->Raise(option);
}

bool GetArrowDrawScreenOn() { return PlayerPrefsHelper::GetBool(arrowKey); }
void SetArrowDrawScreen(bool on) {
  PlayerPrefsHelper::SetBool(arrowKey, on);
  OnArrowDrawScreenChange->Raise(on);
}
bool ExpandedUI() { return PlayerPrefsHelper::GetBool(expandedKey, true); }
void SetExpandedUI(bool expanded) {
  PlayerPrefsHelper::SetBool(expandedKey, expanded);
  OnExpandedUIChange->Raise(expanded);
}
// The bays of a venue only support right-handed players.
bool GetAvatartHandednessLeft() {
  // The stored choice is left alone, so it applies again in other games.
  return !GameLogic::IsActiveVelMoraGame() && PlayerPrefsHelper::GetBool(handednessKey);
}
// Writes the setting directly, past the two table options, so their `onChange` stays silent and
// the event goes out once.
void SetAvatarHandedness(bool left) {
  PlayerPrefsHelper::SetBool(handednessKey, left);
  OnAvatarHandednessChange->Raise(left);
}
void ResetAvatarOptions() { Settings::Remove(handednessKey); }

bool GetAvatarMale() {
  const auto& player = PlayerLogic::CurrentPlayer();
  // Without a player the avatar counts as male.
  return !player || PlayerLogic::IsMale(*player);
}
void SetAvatarMale(bool male) {
  PlayerLogic::SetGender(male);
  OnAvatarGenderChange->Raise(male);
}

bool IsSwingMeterPositionRight() {
  // Training always puts the meter on the right, whatever is stored. Otherwise both `Left` and
  // `None` give false.
  return GameLogic::IsTraining() || Options().swingMeterOption.Get() == SwingMeterOption::Right;
}
bool UsesStandardMeasurement() { return Options().unitMeasurement.Get() == Unit::Standard; }
bool IsStandardGridMode() { return Options().puttGridDotSpeed.Get() == GridDotSpeed::Standard; }
void HandleSignUpSuccess() {
  // Goes through `Set`, so `OnSwingMeterChange` is raised only during a subscription, while
  // `SetArrowDrawScreen` raises its event in any case.
  Options().swingMeterOption.Set(SwingMeterOption::Right);
  SetArrowDrawScreen(false);
}

static const EnvironmentConfig::UserInteraction& Pages() { return EnvironmentConfig::Instance().userInteraction; }
static const std::string& Username() { return ClientSession::Instance().username; }
void TOS() { ExternalLinkLogic::OpenUrl(ApplicationLogic::GetTermsURL()); }
void Privacy() { ExternalLinkLogic::OpenUrl(ApplicationLogic::GetPrivacyURL()); }
void Contact() { ExternalLinkLogic::OpenUrl(Pages().GetFeedbackUrl("", Username())); }
static void OpenPage(const std::string& url, const char* pageOfSite) {
  // Desktop builds ignore `url` and open the given page of the site instead.
  ExternalLinkLogic::OpenUrl(DeviceLogic::IsDesktopBuild() ? JexUtilities::CSPageUrlBuilder(pageOfSite, "") : url);
}
void FAQ() { OpenPage(Pages().GetFAQUrl(Username()), "/help/"); }
void Glossary() { OpenPage(Pages().GetGlossaryUrl(Username()), "/help-glossary.aspx"); }
}  // namespace OptionsLogic
