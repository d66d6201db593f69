#include "menu/links/DeepLinkReceiver.h"

#include "core/commands/CommandHook.h"
#include "core/events/ApplicationEventManager.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/device/Application.h"
#include "engine/ui/templates/TemplateParts.h"
#include "menu/ShowPopupMessagesCommand.h"
#include "menu/links/DeepLinkFactory.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "services/EventLogic.h"
#include "state/session/SessionLogic.h"

void DeepLinkReceiver::Created() {
  Application::OnDeepLink().Add(this, [](const std::string& url) { HandleDeepLinkActivation(url); });
  CommandHook::onCommand->Add(this, [](const CommandHook::Words& words) {
    if (words.size() == 2 && EqualsIgnoringCase(words[0], "deeplink")) HandleDeepLinkActivation(words[1]);
  });
}

void DeepLinkReceiver::HandleDeepLinkActivation(const std::string& url) {
  // Those who are in a lobby with the player would wait for nobody.
  if (SessionLogic::InGame() || RavorerRequestHandler::Instance().IsActorSessionActive()) {
    DebugUtils::LogWarning("Game session in progress, skipping deep link activation.");
    ShowPopupMessagesCommand::Create(nullptr, StringTable::GetString("DeepLink.InGame"), 3)->RunAndDestroy();
    return;
  }
  const DeepLinkPtr link = FindDeepLink(url, false);
  const auto& onDeepLink = *ApplicationEventManager::onDeepLink;
  onDeepLink ? onDeepLink.Raise(link) : KeepForMenu(link);
}

DeepLinkPtr DeepLinkReceiver::TakeWaitingDeepLink() {
  const std::string address = Application::LaunchAddress();
  Application::SetLaunchAddress("");
  if (const DeepLinkPtr newer = std::exchange(*waiting, nullptr)) return newer;
  return address.empty() ? nullptr : FindDeepLink(address, true);
}

DeepLinkPtr DeepLinkReceiver::FindDeepLink(const std::string& url, bool isLaunch) {
  const DeepLinkPtr link = DeepLinkFactory::GetDeepLinkForURL(url);
  if (!link) {
    DebugUtils::LogWarning("No deep link found for url: " + url + ".");
    return std::make_shared<UnknownDeepLink>();
  }
  const DeepLink& target = *link;
  EventLogic::LogDeepLinkURLEvent(url, TypeName(typeid(target)), isLaunch);
  return link;
}
