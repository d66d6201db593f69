/*
 * Fills the HUD from the current game and keeps it up to date while a shot is set up. Init
 * subscribes to the player, the units and the buffs and then calls Refresh, which fills either the
 * venue's board or the ordinary display. BeginShotSetup follows the active player's shot and swing
 * meter; EndShotSetup lets go of them and marks the shot as under way. Until OnBallAtRest clears
 * that mark, changes to level, experience and coins are held back, and then they are shown
 * together.
 */
#include "play/hud/HUDPanel.h"

#include "core/settings/KeyBindingManager.h"
#include "core/strings/ZuzuStrings.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/hud/BuffRotationEntry.h"
#include "play/hud/HUDFigures.h"
#include "play/shot/ShotParameters.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/texts/UnitHelper.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/objects/PinController.h"
#include "play/world/objects/RenderObjectController.h"
#include "player/profile/ProfileButtonInfo.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateHUDPanel, HUDPanel, "HUDPanel", BaseWidth)

static bool OffersNotebook() {
  return PlayerLogic::CurrentPlayer()->ownsCourseNotebook && !GameLogic::IsPlayedWithOthers();
}

void HUDPanel::Init() {
  Player& player = *PlayerLogic::CurrentPlayer();
  player.onPlayerUpdate.Add(this, &HUDPanel::ShowPlayer);
  ImageLoader::Load(this, player.DisplayImageUrl(), profilePic);
  profileButton->gameObject->Add<ProfileButtonInfo>()->userId = player.userId;
  playerName->SetText(player.username);
  // The venue is set up before the first Refresh, which calls into it even in an ordinary round,
  // for the distance and for the timer.
  venue->Begin(this);
  // During the ball's flight a refresh would reveal the result, so new units are shown from the next shot.
  OptionsLogic::OnUnitMeasurementChange->Add(this, [this] {
    if (followed) Refresh();
  });

  buffLocator->SetActive(false);
  // The handler is attached before Refresh, because ShowPlayer fills the buffs there and a change
  // that this raises has to arrive.
  buffEntry->OnChanged.Add(this, &HUDPanel::OnBuffsChanged);
  Refresh();

  notebookButton->gameObject->SetActive(OffersNotebook());
  if (OffersNotebook() && GameLogic::IsInSetOfTheWeekGame()) {
    PlayTweenHelper::PlayTweenGroup(playTween, HUDTweens::setOfTheWeek, PlayTween::Direction::Reverse, false);
  }
}

Ref<ClickListener> HUDPanel::CreateClickListener() const {
  const auto clicks =
      ListenTo(menuButton, profileButton, invitationNotice->invitesButton, invitationNotice->mpNotificationCloseButton,
               notebookButton, flagStickButton, velmoraViewButton, velmoraScorecardButton, velMoraRoomManageButton);
  clicks->AttachKey(KeyBindingManager::GetKeyCodeString(KeyBindingManager::Actions::ToggleFlagStick));
  return clicks;
}

// The invitation notice and the messages go below the players' cards and the chat: beside the cards they would cover
// the aim.
void HUDPanel::ShowFullHud(bool isMultiplayer) {
  topRightPanelSection->SetActive(!isMultiplayer);
  constexpr float heightOfCard = 72, roomAbove = 120, besideSlider = -48, belowInvitation = 124, belowVenueBoard = 176;
  // A venue returns before the multiplayer test, so its messages get a fixed offset that does not
  // depend on the number of players.
  if (GameLogic::IsVelMoraGame()) return notices->MoveMessage({0, -belowVenueBoard});
  if (!isMultiplayer) return;
  // With two players the cards take 144, which puts the notice at 120 - 144 = -24 and the messages
  // at -24 - 124 = -148. With four the cards take 288, and the two end up at -168 and -292.
  const float cards = float(GameLogic::Game().playerGameSessions.size()) * heightOfCard;
  TweenPosition::BeginAside(invitationNotice->gameObject, 0, {besideSlider, roomAbove - cards});
  notices->MoveMessage({besideSlider, roomAbove - cards - belowInvitation});
}

void HUDPanel::OnHide() { venue->HideStreak(); }

void HUDPanel::ToggleSpecificPanelSection(bool showsLeft, bool showsRight) {
  topLeftPanelSection->SetActive(showsLeft);
  topRightPanelSection->SetActive(showsRight);
}

void HUDPanel::MoveIn() {
  // HUDMenu reads this to learn whether the HUD still has to be brought back.
  isOut = false;
  PlayTweenHelper::PlayTweenGroup(playTween, HUDTweens::roomForMenu, false);
}

Routine HUDPanel::MoveOut() {
  // This is set before the wait, so whoever looks during the animation already finds the HUD out
  // and does not start it again.
  isOut = true;
  co_await PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, HUDTweens::roomForMenu, PlayTween::Direction::Reverse);
}

// ---- Display

void HUDPanel::Refresh() {
  const bool isVenue = GameLogic::IsVelMoraGame();
  if (isVenue) {
    venue->Refresh();
  } else {
    RefreshGame();
  }
  ShowDisplays(isVenue);
  if (!isVenue) notices->ShowBanner(venue->ShowsTimer());
}

void HUDPanel::RefreshGame() {
  const HoleSession& hole = *GameLogic::Game().ActiveHoleSession();
  SetGreenSpeed(true);
  notices->ShowCourseLogo();
  ShowPlayer(*PlayerLogic::CurrentPlayer());
  ShowScore();
  UpdateDistance();
  ShowHole();
  ShowWind(hole.windDirection, hole.windDirectionJit, HUDFigures::WindSpeedText(hole.windSpeed, hole.windSpeedJit));
  flagStickOff->SetActive(!GameLogic::ActiveShot().isFlagstickVisible);
}

void HUDPanel::SetGreenSpeed(bool show) {
  // Asking for the green speed is not enough: it appears only while distances are given in feet.
  greenSpeedParent->SetActive(show && GameLogic::DistanceIsInFeet());
  const float speed = GameLogic::Game().GetGreenSpeed();
  // A speed of 11 is written as its name followed by "(11.0)".
  greenSpeedLabel->SetText(Format("{0} ({1:F1})", {PanelLogic::ConvertGreenSpeedToString(speed, false), speed}));
}

void HUDPanel::ShowPlayer(Player& player) {
  // Winnings are shown only when the ball is at rest; in the winners' circle the chest shows the coins.
  const bool isFirst = !std::exchange(showsPlayer, true);
  // The first call fills the fields even during a shot, as they have not been set before. A later
  // update that arrives during a shot is skipped here, and OnBallAtRest calls again to catch up.
  if (isFirst || !isShotUnderWay) {
    levelProgress->SetValue(PanelLogic::ExperienceProgress());
    level->SetText(ToText(player.level));
    // In the winners' circle the coins are written once, by the first call, and then left alone.
    if (isFirst || !GameLogic::Game().IsWinnersCircle()) coins->SetText(ToText(player.credits, "N0"));
  }
  // Buffs reveal nothing about the shot, so they are refreshed at each call.
  buffEntry->InitForHUD();
}

void HUDPanel::OnBuffsChanged() {
  const bool hasBuffs = buffEntry->HasEntries();
  buffLocator->SetActive(hasBuffs);
  PlayTweenHelper::PlayTweenGroup(playTween, hasBuffs ? HUDTweens::buffsOn : HUDTweens::buffsOff, true);
  // A change can bring new buttons, so they are attached to the listener again. There is no
  // listener until ShareBuffsWith has been called.
  if (buffClicks) ShareBuffsWith(buffClicks);
}

void HUDPanel::ShareBuffsWith(ClickListener* clicks) {
  buffClicks = clicks;
  for (Button* buff : buffLocator->FindAllInChildren<Button>(GameObject::Search::All)) clicks->Attach(buff);
}

void HUDPanel::ShowScore() {
  const GameSession& game = GameLogic::Game();
  // The score counts the strokes already taken, so after two strokes the label announces the
  // third.
  const int nextStroke = game.ActivePlayerHoleSession().score + 1;
  shotNumber->gameObject->SetActive(GameLogic::IsStrokePlay());
  toPar->SetActive(!GameLogic::IsStrokePlay() && !GameLogic::IsSkillChallenge());  // shown beside a match's score
  shotNumber->SetText(PanelLogic::ConvertShotNumber(nextStroke, game.ActiveHoleSession()->holeDef->holeData.par));

  const auto [sign, value] =
      HUDFigures::ScoreOf(game.gameType, PanelLogic::GetOverUnderScore(), GameLogic::ActiveSession().totalScore);
  // An empty value hides the whole part, as in practice putting. A level score has a value without
  // a sign, so only the sign is hidden.
  overUnderParent->SetActive(!value.empty());
  overUnderPar->SetText(value);
  overUnderSign->gameObject->SetActive(!sign.empty());
  overUnderSign->SetText(sign);
}

void HUDPanel::ShowHole() {
  holeParent->SetActive(!GameLogic::IsInPracticePutting());
  holeNumber->SetText(ToText(HUDFigures::HoleNumber()));
  par->SetText(ZuzuStrings::Par() + " " + ToText(GameLogic::Game().ActiveHoleSession()->holeDef->holeData.par));
}

void HUDPanel::UpdateDistance() {
  // The number and its unit are both derived from this one value, so they cannot disagree about
  // which unit is meant.
  const float feet = HUDFigures::DistanceInFeet();
  distance->SetText(UnitHelper::GetRoundedDistanceFromFeet(feet));
  distanceUnits->SetText(UnitHelper::GetUnitsFromFeet(feet));
  venue->ShowDistance(distance->Text() + " " + distanceUnits->Text());
}

void HUDPanel::ShowWind(float direction, float directionJitter, const std::string& speed) {
  windDirection->Show(direction, directionJitter);
  // The speed text arrives already converted to the player's unit, and this label names the same
  // unit.
  windUnits->SetText(UnitHelper::GetSpeedUnit());
  windSpeed->SetText(speed);
}

void HUDPanel::ShowDisplays(bool isVenue) {
  PlayTweenHelper::PlayTweenGroup(leftAnchorPlayTween, HUDTweens::boardIn, false);
  for (const auto& part : normalPlayDisplayLeft) part->SetActive(!isVenue);
  normalPlayDisplayRight->SetActive(!isVenue);
  velMoraPlayDisplayLeft->SetActive(isVenue);
  velMoraPlayDisplayRight->SetActive(isVenue);
  if (isVenue) notices->MoveBanner({100, 0});  // the banner would cover a target
}

// ---- The shot that is being set up

void HUDPanel::BeginShotSetup() {
  // This detaches the handlers from a session that is still being followed. It also marks a shot
  // as under way, so OnBallAtRest has to come after it to clear the mark.
  EndShotSetup();
  OnBallAtRest();
  // The session is remembered because the active player can change before the setup ends, and the
  // handlers have to be removed from the session that they were added to.
  followed = GameLogic::Game().activePlayerGameSession;
  followed->shotParameters->onUpdate.Add(this, &HUDPanel::OnShotUpdate);
  followed->swingMeterParameters->onUpdate.Add(this, &HUDPanel::OnSwingMeterUpdate);
  if (GameLogic::IsVelMoraGame()) {
    venue->BeginShotSetup();
  } else {
    // Later changes arrive as FlagToggle updates, but the state that this player starts with has
    // to be read here.
    flagStickOff->SetActive(!followed->shotParameters->isFlagstickVisible);
  }
}

void HUDPanel::EndShotSetup() {
  // Thanks to this check a repeated call does not mark a shot as under way when none was being set
  // up.
  if (!followed) return;
  followed->shotParameters->onUpdate.RemoveAll(this);
  followed->swingMeterParameters->onUpdate.RemoveAll(this);
  followed = nullptr;
  // From here on ShowPlayer holds back the winnings.
  isShotUnderWay = true;
}

void HUDPanel::OnBallAtRest() {
  // Only the change from under way to at rest refreshes the player, so calling this again costs
  // nothing.
  if (std::exchange(isShotUnderWay, false)) ShowPlayer(*PlayerLogic::CurrentPlayer());
}

void HUDPanel::OnShotUpdate(const ShotParameters& shot, int flags) {
  using Flags = ShotParameters::EventFlags;
  // The branches exclude each other, and a change of distance is looked for first.
  if (flags & (Flags::SwingType | Flags::DistanceToPinUpdate)) {
    UpdateDistance();
  } else if (flags & Flags::FlagToggle) {
    OnFlagToggle(shot.isFlagstickVisible);
  } else if (flags & Flags::VelMoraBonusSelected) {
    venue->OnBonusSelected();
  }
}

void HUDPanel::OnFlagToggle(bool isVisible) {
  flagStickOff->SetActive(!isVisible);
  notices->Message(StringTable::GetExpandedString(isVisible ? "FlagstickReplaced" : "FlagstickRemoved"));
  const RenderObjectController* world = RenderObjectController::Instance();
  // The world or its pin may not exist, and then only the icon and the message change.
  if (world && world->pinController) world->pinController->SetActive(isVisible);
}

void HUDPanel::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  using enum SwingMeterParameters::EventFlags;
  // The preview uses two groups with opposite numbers: the positive one plays at its start and the
  // negative one when it is complete.
  if (flags & PreviewComplete) PlayTweenHelper::PlayTweenGroup(playTween, -HUDTweens::puttPreview, true);
  if (!OffersNotebook()) return;
  // The notebook stays disabled from the start of the putt view until PuttViewEnd;
  // PuttViewTerminate alone does not enable it.
  if (flags & (PuttViewStart | PuttViewTerminate)) notebookButton->SetEnabled(false);
  // The end is tested after the start, so an update that carries both leaves the button enabled.
  if (flags & PuttViewEnd) notebookButton->SetEnabled(true);
  if (flags & PreviewStart) PlayTweenHelper::PlayTweenGroup(playTween, HUDTweens::puttPreview, true);
}
