#include "social/sharing/FacebookPermissionsCommand.h"

#include "account/networks/FacebookManager.h"
#include "core/config/EnvironmentConfig.h"
#include "core/strings/StringTable.h"
#include "debug/scripts/AutoScriptRunner.h"
#include "net/api/account/FacebookPermissionsRequest.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"

static std::vector<std::string> PublishPermissions() { return {"publish_actions"}; }
static bool MayPublish() { return FacebookManager::HasSessionPermissions(PublishPermissions()); }

Routine FacebookPermissionsCommand::RunInternal() {
  if (AutoScriptRunner::IsPresent() || PlayerLogic::CurrentPlayer()->facebookUserId.empty() || MayPublish()) co_return;
  if (!co_await AskNetwork() || !MayPublish()) {
    PlayerLogic::SetFacebookPermissionSkipAmount(PlayerLogic::FacebookPermissionSkipAmount_Current() + 1);
    co_return;
  }
  const auto request = New<FacebookPermissionsRequest>("Facebook", EnvironmentConfig::Instance().apiKeys.socialApiKey,
                                                       FacebookManager::GetAccessToken().value_or(""));
  co_await Send(this, request, StringTable::GetString("webrequest.updatepermissions"));
}

RoutineOf<bool> FacebookPermissionsCommand::AskNetwork() {
  FacebookManager::sessionOpenedEvent->Add(this, [this] { hasSessionOpened = true; });
  FacebookManager::loginFailedEvent->Add(this, [this](const auto&, const auto&) { hasSessionOpened = false; });
  FacebookManager::LoginWithPublishPermissions(PublishPermissions());
  co_await Until([this] { return hasSessionOpened.has_value(); });
  FacebookManager::sessionOpenedEvent->RemoveAll(this);
  FacebookManager::loginFailedEvent->RemoveAll(this);
  co_return *hasSessionOpened;
}
