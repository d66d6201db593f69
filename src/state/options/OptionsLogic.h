#pragma once
#include "state/options/OptionsTable.h"

// The player's options, and events for their changes:
//   if (OptionsLogic::Options().holeInfoEnabled.Get()) …
//   OptionsLogic::OnSlowMeterChange->Add(this, &SetupShotPanel::UpdateSlowBoost);
namespace OptionsLogic {
enum class OpenedIn { MainMenu, Game };  // where a settings screen was opened

// Icon atlases of the options; greyscale for options that are off
inline constexpr const char* HDOptionsAtlas = "Atlases/HD/HD_Options_Icons";
inline constexpr const char* GreyScaleAtlas = "Atlases/Reference/REF_Options_Icons_Greyscale";
inline constexpr const char* TabletAtlas02 = "Atlases/HD/HD_Jex_tablet_atlas02";

OptionsTable& Options();
void SetOptionsToDefault();

// The option events below are only raised while a settings screen is open.
void SubscribeToOptionEvents();
void UnsubscribeFromOptionEvents();

using Change = ProcessWide<Event<void()>>;
template <class T>
using ChangeTo = ProcessWide<Event<void(T)>>;
inline Change OnShadowsChange, OnPuttingPowerChange, OnSlowMeterChange, OnChatOptionChange;
inline Change OnShotDisplayOptionChange, OnUnitMeasurementChange, OnOnlineAvailabiltyChange, OnMusicVolumeChange;
inline Change OnOptionsSaved;
inline ChangeTo<SwingMeterOption> OnSwingMeterChange;
inline ChangeTo<GridDotSpeed> OnPuttGridDotChange;
inline ChangeTo<bool> OnApproachGridChange;
inline ChangeTo<bool> OnSkyTrakOptInChange, OnPhigolfOptInChange;
inline ChangeTo<bool> OnPhigolfClubTypeChange, OnPhigolfShowAvatarChange, OnPhigolfAutoPuttChange;

// These events are always raised.
inline ChangeTo<bool> OnExpandedUIChange, OnArrowDrawScreenChange;
inline ChangeTo<bool> OnAvatarHandednessChange;  // true: left-handed
inline ChangeTo<bool> OnAvatarGenderChange;      // true: male
inline ChangeTo<AutoActivateOption> OnPassOptionChange, OnSponsorActivateOptionChange;

// Whether a pass or a sponsor is activated automatically, and bought if necessary. Stored in the player's record.
AutoActivateOption PassOption();
void SetPassOption(AutoActivateOption option);
AutoActivateOption SponsorActivateOption();
void SetSponsorActivateOption(AutoActivateOption option);

// Settings of the play screens
bool GetArrowDrawScreenOn();  // the arrow to a ball outside the picture
void SetArrowDrawScreen(bool on);
bool ExpandedUI();  // of the swing meter
void SetExpandedUI(bool expanded);
bool GetAvatartHandednessLeft();
void SetAvatarHandedness(bool left);
void ResetAvatarOptions();
bool GetAvatarMale();
void SetAvatarMale(bool male);

bool IsSwingMeterPositionRight();
bool UsesStandardMeasurement();  // yards and feet
bool IsStandardGridMode();
void HandleSignUpSuccess();  // a new player starts with the usual swing meter

// Pages that open in the browser
void TOS();
void Privacy();
void Contact();
void FAQ();
void Glossary();
}  // namespace OptionsLogic
