#include "tournaments/TournamentQuickStartCommand.h"

#include <algorithm>

#include "core/strings/EnumConverter.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/data/Conversion.h"
#include "menu/header/HeaderEntry.h"
#include "menu/links/NotBuiltFeature.h"
#include "net/api/tournaments/GetTournamentInfoRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "player/profile/ShowProfileCommand.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/entry/TournamentEntryCommand.h"
#include "ui/BasePanel.h"
#include "ui/PanelLogic.h"

using StringTable::GetExpandedString;

Ref<TournamentQuickStartCommand> TournamentQuickStartCommand::Create(BaseCommand* parent, bool isEndOfGame,
                                                                     std::shared_ptr<TournamentData> tournament) {
  return Create(parent, isEndOfGame, std::move(tournament), nullptr, EventCalendarType::Invalid, "");
}

Ref<TournamentQuickStartCommand> TournamentQuickStartCommand::Create(BaseCommand* parent, bool isEndOfGame,
                                                                     std::shared_ptr<TournamentData> tournament,
                                                                     BasePanel* homePanel,
                                                                     EventCalendarType tournamentType,
                                                                     const std::string& adminID) {
  const auto command = Create(parent, isEndOfGame, tournament->id, nullptr);
  command->tournamentData = std::move(tournament);
  command->homePanel = homePanel;
  command->tournamentType = tournamentType;
  command->adminID = adminID;
  return command;
}

Ref<TournamentQuickStartCommand> TournamentQuickStartCommand::Create(BaseCommand* parent, bool isEndOfGame,
                                                                     const std::string& tournamentId,
                                                                     const std::shared_ptr<GameSession>& game) {
  const auto command = TypedBaseCommand::Create(parent);
  command->isEndOfGame = isEndOfGame;
  command->tournamentId = tournamentId;
  command->gameSession = game;
  return command;
}

std::optional<Tier> TierOfRanking(const std::vector<std::string>& tierCodes, Tier playerTier) {
  std::optional<Tier> highest;
  for (const std::string& code : tierCodes) {
    const Tier tier = EnumConverter::StringItemToTier(code);
    if (tier == playerTier) return tier;
    highest = std::max(highest.value_or(tier), tier);
  }
  return highest;
}

Routine TournamentQuickStartCommand::RunInternal() {
  using What = Choice::What;
  ShowHeader();
  if (!tournamentData && !co_await UpdateTournamentData()) co_return;
  navHandle->SetSubheader(tournamentData->name);

  std::optional<Tier> tier;  // of those who have entered the server knows it
  if (!tournamentData->isPlayerEntered) {
    tier = TierOfRanking(tournamentData->tierCodes, PlayerLogic::CurrentPlayer()->tier);
    if (!tier) {
      result = Result::Error;
      co_await Call(ErrorDialogCommand::Create(this, ZuzuStrings::Sorry(), GetExpandedString("tournamentIneligible")));
      co_return;
    }
  }

  for (;;) {
    const Choice choice = co_await ShowRanking(tier);
    if (choice.what == What::Leave) co_return;
    if (choice.what == What::ShowPlayer) {
      co_await Call(ShowProfileCommand::Create(this, choice.userId));
      continue;
    }
    if (choice.what == What::Play && co_await Enter()) {
      result = Result::Play;
      co_return;
    }
    if (!co_await UpdateTournamentData()) co_return;
  }
}

void TournamentQuickStartCommand::ShowHeader() {
  navHandle = HeaderCommand::TemplateAllVisible();
  navHandle->Init("Generic.Leaderboard", HeaderMode::Sub);
  navHandle->onBackButton.Add(this, [this] { Exit(); });
  HeaderEntry::Show(this, navHandle);
}

RoutineOf<TournamentQuickStartCommand::Choice> TournamentQuickStartCommand::ShowRanking(std::optional<Tier> /*tier*/) {
  co_await NotBuiltFeature(Ref<BaseCommand>(this), "tournaments: the leaderboard from which the next round starts");
  co_return Choice();
}

RoutineOf<bool> TournamentQuickStartCommand::Enter() {
  PanelLogic::SetPanelVisibility(homePanel, false);
  const auto entry = co_await Call(TournamentEntryCommand::Create(this, tournamentData));
  PanelLogic::SetPanelVisibility(homePanel, true);
  co_return entry->result == TournamentEntryCommand::Result::PLAY;
}

RoutineOf<bool> TournamentQuickStartCommand::UpdateTournamentData() {
  const auto request = New<GetTournamentInfoRequest>(tournamentId, PlayerLogic::CurrentPlayer()->csUserId);
  const bool isThere = co_await Send(this, request, GetExpandedString("webrequest.tournamentdetails"));
  if (!isThere || !request->response->tournamentData) {
    result = Result::Error;
    co_return false;
  }
  tournamentData = request->response->tournamentData;
  TournamentLogic::KeepTournamentDetails(tournamentId, tournamentData);
  const auto listed =
      adminID.empty() && !TournamentLogic::activeReadyGoTournaments->empty()
          ? TournamentLogic::GetTournamentData(tournamentId, tournamentData->type, EventCalendarType::ReadyGo)
          : nullptr;
  if (const auto* readyGo = dynamic_cast<const ReadyGoTournamentData*>(listed.get())) {
    tournamentType = EventCalendarType::ReadyGo;
    adminID = ToText(readyGo->shortId);
  }
  co_return true;
}
