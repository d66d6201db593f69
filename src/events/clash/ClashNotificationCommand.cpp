/*
 * Shows one of two announcements, waits for a click and leaves the outcome in `result`. A club
 * clash takes precedence over a turf war. Both use the same panel class with different templates,
 * so the wait and the exit are shared. A click on play sets up the clash game at once, but for a
 * turf war it only reports the screen to enter and leaves the rest to whoever reads `result`.
 */
#include "events/clash/ClashNotificationCommand.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "events/clash/ClashGame.h"
#include "events/clash/ClashNotificationPanel.h"
#include "services/EventLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateClashNotificationPanel, ClashNotificationPanel, "Clash/ClashNotificationPanel", FixedSize)
PANEL(CreateTurfwarNotificationPanel, ClashNotificationPanel, "Clash/TurfWarNotificationPanel", FixedSize)
PANEL(CreateClashScorecardTipPanel, ClashScorecardTipPanel, "Clash/ClashScorecardDetailsPanel", FixedSize)

static constexpr int enterTweenGroup = 1, exitTweenGroup = 2;

void ClashNotificationPanel::Init(const Club& first, const Club& second) {
  club1NameLabel->SetText(first.name);
  club1LevelLabel->SetText(ToText(first.level));
  club2NameLabel->SetText(second.name);
  club2LevelLabel->SetText(ToText(second.level));
  // `|` on these flags gives an integer, which is why the calls convert it back to
  // `ImageLoader::Flags`.
  constexpr unsigned flags = ImageLoader::PixelPerfect | ImageLoader::SetActive;
  ImageLoader::Load(this, first.logoUrl, club1Image, ImageLoader::Flags(flags));
  ImageLoader::Load(this, second.logoUrl, club2Image, ImageLoader::Flags(flags));
  PlayTweenHelper::PlayTweenGroup(tween, enterTweenGroup, false);
}
Ref<ClickListener> ClashNotificationPanel::CreateClickListener() const { return ListenTo(playGame, closeButton); }
void ClashNotificationPanel::ExitTween() { PlayTweenHelper::PlayTweenGroup(tween, exitTweenGroup, false); }

Ref<ClickListener> ClashScorecardTipPanel::CreateClickListener() const { return ListenTo(closeButton); }

Ref<ClashNotificationCommand> ClashNotificationCommand::Create(BaseCommand* parent,
                                                               const ClashNotificationEndDeepLink& contest) {
  // The command stores its own values, so its routine doesn't depend on `contest` later.
  const auto command = TypedBaseCommand::Create(parent);
  command->eventReference = contest.clashEvent;
  command->turfWarEventReference = contest.data;
  return command;
}

Routine ClashNotificationCommand::RunInternal() {
  if (eventReference) {
    const ClubClashEvent& clash = *eventReference;
    clashPanel = OwnPanel(this, CreateClashNotificationPanel());
    clashPanel->Init({clash.countryClub1Name, clash.countryClub1Level, clash.countryClub1LogoImageUrl},
                     {clash.countryClub2Name, clash.countryClub2Level, clash.countryClub2LogoImageUrl});
  } else if (turfWarEventReference) {
    ShowTurfWar(*turfWarEventReference);
  } else {
    // Nothing to announce: `result` stays `None`, which tells this case from a panel that was
    // closed.
    co_return;
  }
  const auto clicks = clashPanel->CreateClickListener();
  co_await clicks;
  const bool plays = clicks->Pop() == clashPanel->playGame->gameObject;
  clashPanel->ExitTween();
  // `ExitTween` only starts the motion, so this wait gives it a quarter of a second before the
  // command goes on or ends.
  co_await Seconds(0.25);
  // Stands unless a line below replaces it, so both a click on the close button and a failed setup
  // end as `Close`.
  result = Result::Close;
  if (!plays) co_return;
  if (!eventReference) {
    result = Result::EnterCoinGameScreen;
  } else if (co_await SetUpClashGame(Ref<BaseCommand>(this), eventReference->countryClubBattleId,
                                     [this] { return Covered{clashPanel}; })) {
    result = Result::PlayClashGame;
  }
}

// The player's own name and logo come from the local player, but both ratings come from `war` and
// fill the panel's level fields. The event is logged as soon as the panel is set up, whatever the
// player clicks afterwards.
void ClashNotificationCommand::ShowTurfWar(const TurfWarData& war) {
  const Player& player = *PlayerLogic::CurrentPlayer();
  clashPanel = OwnPanel(this, CreateTurfwarNotificationPanel());
  clashPanel->Init({player.countryClub, war.countryClubRating,
                    MediaProvider::GetCountryClubImageUrl(player.countryClubLogoImageUrl)},
                   {war.opponentCountryClubName, war.opponentCountryClubRating, war.opponentCountryClubLogo});
  EventLogic::LogEvent("PlayerViewTurfWarStart", "TurfWars", "TurfWarStart", "", 0,
                       {{"PlayerCountryClub", player.countryClub},
                        {"PlayerCountryClubTrophies", ToText(war.countryClubRating)},
                        {"OpponentCountryClub", war.opponentCountryClubName},
                        {"OpponentCountryClubTrophies", ToText(war.opponentCountryClubRating)}});
}
