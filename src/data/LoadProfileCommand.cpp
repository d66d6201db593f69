/*
 * Turns the command's flags into a profile request, runs it, and hands the answered request to
 * PlayerLogic. The result starts as Success and changes only on failure, so it means something
 * only after the command has ended.
 */
#include "data/LoadProfileCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "devices/SwingDeviceManager.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "player/PlayerLogic.h"

Routine LoadProfileCommand::RunInternal() {
  const auto request = New<GetProfileRequest>(ClientSession::Instance().userId);
  request->cancelOpenGames = cancelOpenGames;
  request->includeInventory = includeInventory;
  request->suppressEvents = suppressEvents;
  request->swingDeviceType = SwingDeviceManager::swingDeviceMode();
  request->includeMultiPlayerResults =
      includeMultiPlayerResults && MobileConfigRepository::Vars().enableHeadToHeadStats;

  const auto runner =
      ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.updatingprofile"));
  runner->allowCancel = ExecuteRequestCommand::AfterError;
  co_await Call(runner);
  // Any outcome other than Success counts as failed, and PlayerLogic then gets neither the profile
  // nor the messages.
  if (runner->result != ExecuteRequestCommand::Result::Success) {
    result = Result::Failed;
    co_return;
  }
  PlayerLogic::HandleGetProfile(*request);
  PlayerLogic::QueueMessages(*request);
}
