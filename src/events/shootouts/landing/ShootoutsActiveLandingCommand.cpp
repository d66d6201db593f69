/*
 * Runs the shootout's main page until the player leaves it. The dependencies fill the session's
 * model, ShowPanel builds the panel and loads the first leaderboard, and Listen then handles news
 * from `watch` and clicks in turn. Click handlers change the page by replacing `state`; Listen
 * compares its id before and after, and calls UpdateComponents if it differs. The loop lasts while
 * `result` is None, so a handler ends the page by setting it, and detailedResult tells which way
 * the player goes.
 */
#include "events/shootouts/landing/ShootoutsActiveLandingCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "events/shootouts/flow/ShootoutsLoading.h"
#include "events/shootouts/landing/ShootoutsLandingNotices.h"
#include "events/shootouts/landing/ShootoutsLandingPanel.h"
#include "events/shootouts/levels/ShootoutsFirstTimeCommand.h"
#include "events/shootouts/model/ShootoutsLogic.h"
#include "events/shootouts/notice/ShootoutsRoundNotificationCommand.h"
#include "events/shootouts/play/ShootoutsPlayGameCommand.h"
#include "events/shootouts/prizes/ShootoutsPrizeDetails.h"
#include "events/shootouts/theme/ShootoutsThemeCommands.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "net/api/events/GetShootoutLeaderboardRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "player/profile/ShowProfileCommand.h"
#include "shop/gear/sponsors/SponsorshipCommand.h"
#include "ui/NoClickPanel.h"
#include "ui/OwnPanel.h"

using Archetype = ShootoutsButton::ArchetypeType;
using Mode = ShootoutsLandingState::ModeType;
using Result = ShootoutsCommandResult;
using StringTable::GetString;

// ShootoutsLoadActiveCommand stands here twice. The first fills the model; the last has nothing to
// do unless the model has become outdated or incomplete in the meantime, for example while the
// player chose a level.
RoutineOf<bool> ShootoutsActiveLandingCommand::GetDependencies() {
  return Need<ShootoutsLoadActiveCommand, ShootoutsLoadPrizesCommand, ShootoutsLoadBundle, ShootoutsFirstTimeCommand,
              ShootoutsLevelSelectionCommand, ShootoutsLandingWaitRoomCommand,
              ShootoutsLoadPrizeDistributionDataCommand, ShootoutsLoadActiveCommand>();
}
// Also runs before a new try, which creates another panel and watch. Either may be null here,
// because a dependency can fail before they exist.
void ShootoutsActiveLandingCommand::Cleanup() {
  state = {};
  if (shootoutsLandingPanel) shootoutsLandingPanel->Destroy();
  if (watch) watch->End();
  watch = nullptr;
}

// ---- The header
std::string ShootoutsActiveLandingCommand::HeaderLineStringId() const {
  const auto& data = GetShootoutsModel()->activeShootoutData;
  return data ? data->shootout.name : "Shootouts.ShootoutsActiveLanding";
}
std::string ShootoutsActiveLandingCommand::HeaderSubLine() const {
  const ShootoutsModel& model = *GetShootoutsModel();
  const auto* section = model.ActiveShootoutSectionData();
  // A section is taken to imply activeShootoutData, which is read below without a check. In round
  // 2 the line is the section's title, " - " and the text of "Shootouts.RoundName2".
  if (!section || shootoutsNavSession->IsPlayerNeedsToSelectSection()) return {};
  return section->title + " - " +
         GetString("Shootouts.RoundName" + ToText(model.activeShootoutData->shootout.currentRound));
}
Color ShootoutsActiveLandingCommand::HeaderColor() const {
  return GetShootoutsModel()->FindDynamicColor("HeaderSwoop").value_or(ColorLogic::ProfileHeader);
}

// ---- Running the screen
Routine ShootoutsActiveLandingCommand::RunShootoutsCommand() {
  // Begins before the panel is built, so news that arrives during the opening is kept until Listen
  // takes it.
  watch = ShootoutsWatch::Begin(this);
  const auto blocker = Own(NoClickPanel::CreateTransparent());  // clicks aren't handled before the leaderboard is shown
  const bool isShown = co_await ShowPanel();
  blocker->Destroy();
  // ShowPanel has already set `result` in this case.
  if (!isShown) co_return;
  co_await Listen();
  co_await shootoutsLandingPanel->PlayPanelTweenOut();
}

// The player's own round, unless the shootout has not got that far.
std::int32_t ShootoutsActiveLandingCommand::FirstRoundShown() const {
  // If the player is in round 3 but the phase is round 2, this gives 2; with the player in round 1
  // and the phase in round 3, it gives 1. Without a phase, or with a negative round in it, the
  // answer is 1.
  const ShootoutsModel& model = *GetShootoutsModel();
  const auto phase = model.GetActivePhase();
  const std::int32_t own = model.activeShootoutData->shootoutPlayerResults.playerState.roundNumber;
  if (!phase || phase->roundNumber < 0) return 1;
  return std::min(own, phase->roundNumber);
}

RoutineOf<bool> ShootoutsActiveLandingCommand::ShowPanel() {
  ShootoutsComponentVisitor visitor;
  shootoutsLandingPanel = OwnPanel(this, CreateShootoutsLandingPanel());
  shootoutsLandingPanel->Init(visitor, shootoutsNavSession);
  // Goes through the visitor like the failure of a part, so one check covers both. This message
  // replaces any that Init has left.
  if (shootoutsNavSession->GetLandingViewState() == ShootoutsNavSession::LandingViewState::Invalid) {
    visitor.Fail(ShootoutsComponentVisitor::FailId::InvalidShootoutData,
                 "Can't access shootout page. No shootout data.");
  }
  if (visitor.failed) {
    result = Result::CreateCommandErrorResult(visitor);
    co_return false;
  }
  state = {.shootoutsNavSession = shootoutsNavSession, .roundNumber = FirstRoundShown()};
  // The panel is filled before it slides in, and once more when the leaderboard has arrived.
  if (!co_await UpdateComponents()) co_return false;
  co_await shootoutsLandingPanel->PlayPanelTweenIn();
  co_await UpdateLeaderboardDataChangeMode(state.roundNumber);
  co_return result.IsNone() && co_await UpdateComponents();
}
RoutineOf<bool> ShootoutsActiveLandingCommand::UpdateComponents() {
  // Success leaves `result` alone, so that the page goes on.
  const ShootoutsComponentVisitor visitor = co_await shootoutsLandingPanel->UpdateComponents(state);
  if (visitor.failed) result = Result::CreateCommandErrorResult(visitor);
  co_return !visitor.failed;
}

Routine ShootoutsActiveLandingCommand::Listen() {
  while (result.IsNone()) {
    // News goes first, so a click is judged against the new model. ShowNews may set `result`,
    // hence the new check of the loop's condition.
    if (watch->TakeNews()) {
      co_await ShowNews();
      continue;
    }
    const Ref<GameObject> clicked = co_await watch->NextOrBack(shootoutsLandingPanel->CurrentClicks());
    if (!clicked) continue;
    const int shown = state.id;
    shootoutsLandingPanel->Lock(true);
    // When the player goes back, the panel stays locked while it slides out.
    if (!co_await HandleClick(clicked)) co_return;
    if (result.IsNone() && state.id != shown) co_await UpdateComponents();
    co_await NextFrame();
    shootoutsLandingPanel->Lock(false);
  }
}

// ---- News of the shootout
Routine ShootoutsActiveLandingCommand::ShowNews() {
  OnAfterDependencies();  // updates the round in the header
  if (!co_await ShowRoundNotification()) co_return;
  if (shootoutsNavSession->IsPlayerNeedsToSelectSection()) {
    // A restart runs the dependencies again, and the level selection is one of them.
    result = Result::Restart();
    co_return;
  }
  if (state.mode == Mode::Leadeboard) {
    shootoutsNavSession->hidesFailures = true;  // if the new leaderboard can't be loaded, the old one stays
    co_await UpdateLeaderboardDataChangeMode(state.roundNumber);
    shootoutsNavSession->hidesFailures = false;
    // A failed request leaves its reason in `result` even when it is hidden. Without this reset,
    // Listen would end the page.
    result = {};
  }
  // Needed even if `state` is the same, because the model behind it has changed.
  co_await UpdateComponents();
}
// Returns false if the player follows the notice's link to another screen.
RoutineOf<bool> ShootoutsActiveLandingCommand::ShowRoundNotification() {
  const auto link = ShootoutsLogic::CheckRoundNotification(*GetShootoutsModel());
  if (!link) co_return true;
  const auto notice = co_await Call(
      ShootoutsRoundNotificationCommand::Create(this, GetShootoutsModel(), link->shootoutsRoundNotification));
  const DeepLinkPtr chosen = notice->result.IsSuccess() ? notice->resultDeepLink : nullptr;
  // A link to a shootout doesn't leave this page, so it is handled as if the notice had just been
  // closed.
  if (chosen && !std::dynamic_pointer_cast<ShootoutDeepLink>(chosen)) {
    deepLinkResult = chosen;
    detailedResult = DetailedResult::DeepLink;
    result = Result::Success();
    co_return false;
  }
  const std::int32_t round = GetShootoutsModel()->activeShootoutData->shootoutPlayerResults.playerState.roundNumber;
  state = state.ChangeRoundNumber(round);
  co_return true;
}

// ---- Clicks
RoutineOf<bool> ShootoutsActiveLandingCommand::HandleClick(Ref<GameObject> clicked) {
  if (clicked == ApplicationEventManager::AndroidBackKeyObject()) co_return false;
  // Without an active phase the buttons do nothing. ShowPage relies on this check, as it uses the
  // phase without testing it.
  if (GetShootoutsModel()->GetActivePhase()) co_await HandleButton(clicked, ShootoutsButton::Of(clicked));
  co_return true;
}
Routine ShootoutsActiveLandingCommand::HandleButton(Ref<GameObject> clicked, Archetype archetype) {
  const auto cell = [&] { return clicked->FindInParents<ShootoutsPrizeCell>(); };
  switch (archetype) {
    case Archetype::LandingRound:
      co_return co_await ShowRound(clicked->FindInParents<ShootoutsLandingRoundButton>()->roundNumber);
    case Archetype::LandingLeaderboard:
      // The mode changes only when the reply is there; until then the old page stays.
      if (state.mode != Mode::Leadeboard) co_await UpdateLeaderboardDataChangeMode(state.roundNumber);
      break;
    case Archetype::LandingScorecard: ShowPage(Mode::Scorecard); break;
    case Archetype::LandingPrizes: ShowPage(Mode::Prizes); break;
    case Archetype::LandingRules: ShowPage(Mode::Rules); break;
    case Archetype::LandingRulesSection: {
      const auto rule = clicked->Find<ShootoutsLandingRuleEntry>()->GetRule();
      if (rule != state.rule) state = state.ChangeRule(rule);
      break;
    }
    case Archetype::LandingPlayNow: co_return co_await Play();
    case Archetype::LandingLeaderboardUser:
      co_return co_await HideRunAndWait(shootoutsLandingPanel,
                                        Ref<BaseCommand>(ShowProfileCommand::Create(
                                            this, clicked->Find<ShootoutsLandingLeaderboardUserEntry>()->userId)));
    case Archetype::SponsorshipActivate:
    case Archetype::SponsorshipNext:
    case Archetype::SponsorshipActive: co_return co_await ShowSponsors();
    case Archetype::LandingTiebreakerOpen:
      co_await Call(CreateShootoutsSubCommand<ShootoutsLandingTiebreakerCommand>());
      break;
    case Archetype::LandingPendingStart:
      co_return co_await DisplayState("Shootouts.ShootoutsLandingPanel.PendingStart");
    case Archetype::LandingPosted: co_return co_await DisplayState("Shootouts.ShootoutsLandingPanel.PostedMessage");
    case Archetype::LandingPrizeBallDetailCard:
    case Archetype::LandingPrizeDetailCard:
      co_return co_await RunAndWaitPrompt(ShootoutsItemDetailCardCommand::Create(this, clicked));
    case Archetype::LandingPrizePopupInfo: state = state.ChangeHighlightedCell(cell()); break;
    default: break;
  }
}

Routine ShootoutsActiveLandingCommand::ShowRound(std::int32_t roundNumber) {
  if (roundNumber == state.roundNumber) co_return;
  // Must come before the request, which remembers the state's id. On the other pages only the
  // round changes, and the leaderboard is loaded when it is opened.
  state = state.ChangeRoundNumber(roundNumber);
  if (state.mode == Mode::Leadeboard) co_await UpdateLeaderboardDataChangeMode(roundNumber);
}
// Prizes and rules belong to no round, so the next page starts with the current one.
void ShootoutsActiveLandingCommand::ShowPage(Mode mode) {
  if (mode == state.mode) return;
  state = state.ChangeMode(mode);
  // If round 1 was shown during round 3, opening the prizes sets 3, and a click on the leaderboard
  // then asks for round 3.
  if (state.IsRoundInvariant()) state = state.ChangeRoundNumber(GetShootoutsModel()->GetActivePhase()->roundNumber);
}

Routine ShootoutsActiveLandingCommand::Play() {
  if (!co_await IsMultiplayerOpen()) co_return;
  const auto play = CreateShootoutsSubCommand<ShootoutsPlayGameCommand>();
  shootoutsLandingPanel->Hide(true);  // stays hidden if a game starts
  co_await Call(play);
  if (play->result.IsSuccess()) {
    detailedResult = DetailedResult::PlayGame;
    versusPanel = play->versusPanel;
    result = Result::Success();
    co_return;
  }
  shootoutsLandingPanel->Hide(false);
  // Canceled isn't an error, so the page simply comes back. IsError covers Error and all kinds
  // after it, including Refusal and Warning; these end the page.
  if (play->result.IsError()) result = play->result;
}

Routine ShootoutsActiveLandingCommand::ShowSponsors() {
  using Sponsors = SponsorshipCommand::Result;
  const auto sponsors = SponsorshipCommand::Create(this, {});
  co_await HideRunAndWait(shootoutsLandingPanel, Ref<BaseCommand>(sponsors));
  if (sponsors->result != Sponsors::Zazuraz && sponsors->result != Sponsors::CountryClub) {
    // `state` keeps its id here, so Listen wouldn't update the page by itself.
    co_await UpdateComponents();  // the player may have a sponsor now
    co_return;
  }
  detailedResult = sponsors->result == Sponsors::Zazuraz ? DetailedResult::ZazUraz : DetailedResult::CountryClub;
  result = Result::Success();
}

Routine ShootoutsActiveLandingCommand::DisplayState(std::string textId) {
  co_await Call(
      ErrorDialogCommand::Create(this, GetString("Shootouts.Error"), GetString(textId), GetString("button.close")));
}

// ---- The leaderboard
Routine ShootoutsActiveLandingCommand::UpdateLeaderboardDataChangeMode(std::int32_t roundNumber) {
  using RoundInfo = GetShootoutLeaderboardRequest::RoundInfo;
  const int asked = state.id;
  const auto request =
      New<GetShootoutLeaderboardRequest>(GetShootoutsModel()->activeShootoutId, RoundInfo{roundNumber, 0});
  // If the state was replaced during the request, the reply belongs to a page that is no longer
  // shown and is dropped. After a failure the old page stays and `result` has the reason.
  if (!co_await SendRequest(request) || state.id != asked) co_return;
  const GetShootoutLeaderboardResponse& reply = *request->response;
  shootoutsNavSession->AddLeaderboard(reply.shootoutLeaderboardData);
  // Clears the movement of the previous leaderboard; only the current round gets a new one.
  state = state.ChangeMode(Mode::Leadeboard).UpdateRankMovement({});
  if (state.roundNumber == reply.shootoutData.currentRound) UpdateRankMovement(reply.shootoutLeaderboardData);
}

void ShootoutsActiveLandingCommand::UpdateRankMovement(const ShootoutLeaderboardData& leaderboard) {
  const auto own = std::ranges::find(leaderboard.results, ClientSession::Instance().userId,
                                     &ShootoutLeaderboardData::Result::userId);
  // A player who isn't listed gets no movement, and the last seen rank stays as it was.
  if (own == leaderboard.results.end()) return;
  const std::string& shootout = GetShootoutsModel()->activeShootoutId;
  const std::int32_t round = leaderboard.roundNumber, cycle = leaderboard.roundCycle, now = own->ranking;
  // Must be read before the next line overwrites it, or the rank would never seem to move.
  const auto before = ShootoutsLogic::GetLastSeenRank(shootout, round, cycle);
  ShootoutsLogic::SetLastSeenRank(shootout, round, cycle, now);

  CachedRankMovement& cached = cachedRankMovement[Format("{0}_{1}", {round, cycle})];
  // Keeps the movement when the same leaderboard is opened again. With 8 as the last seen rank and
  // 5 now, 8 to 5 is cached and 5 is stored. The next opening finds 5 and 5, but the hash is the
  // same, so 8 to 5 is still shown. A new hash with rank 4 gives 5 to 4. Without an earlier rank,
  // both values are the present one and nothing has moved.
  if (!before || cached.hash != leaderboard.hash) {
    cached = CachedRankMovement{{before.value_or(now), now, before && *before != now}, leaderboard.hash};
  }
  state = state.UpdateRankMovement(cached.rankMovement);
}
