/*
 * Receives addresses from the platform and the console and hands them on as links. During a game
 * an address is dropped with a message. Otherwise it is resolved and raised at once if onDeepLink
 * has a listener, or else it waits unresolved until TakeWaitingDeepLink fetches it.
 */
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
  // Following a link would leave the other players of the lobby waiting.
  if (SessionLogic::InGame() || RavorerRequestHandler::Instance().IsActorSessionActive()) {
    DebugUtils::LogWarning("Game session in progress, skipping deep link activation.");
    ShowPopupMessagesCommand::Create(nullptr, StringTable::GetString("DeepLink.InGame"), 3)->RunAndDestroy();
    return;
  }
  const auto address = std::make_shared<AddressDeepLink>(url, false);
  const auto& onDeepLink = *ApplicationEventManager::onDeepLink;
  if (onDeepLink) {
    onDeepLink.Raise(Resolve(*address));
  } else {
    // Replaces an address that is still waiting, so only the latest one is opened.
    KeepForMenu(address);
  }
}

DeepLinkPtr DeepLinkReceiver::TakeWaitingDeepLink() {
  const std::string launch = Application::LaunchAddress();
  // Cleared even if a waiting link wins below, so that the launch address can't come up again with
  // a later menu.
  Application::SetLaunchAddress("");
  if (const DeepLinkPtr newer = std::exchange(*waiting, nullptr)) return newer;
  return launch.empty() ? nullptr : std::make_shared<AddressDeepLink>(launch, true);
}

DeepLinkPtr DeepLinkReceiver::Resolve(const AddressDeepLink& address) {
  const DeepLinkPtr link = DeepLinkFactory::GetDeepLinkForURL(address.url);
  if (!link) {
    DebugUtils::LogWarning("No deep link found for url: " + address.url + ".");
    // Callers can use the result without a null check, and no event is logged for such an address.
    return std::make_shared<UnknownDeepLink>();
  }
  // typeid of a reference to a polymorphic object gives its dynamic type, so the event names the
  // actual target.
  const DeepLink& target = *link;
  EventLogic::LogDeepLinkURLEvent(address.url, TypeName(typeid(target)), address.isLaunch);
  return link;
}
