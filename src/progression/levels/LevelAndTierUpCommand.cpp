#include "progression/levels/LevelAndTierUpCommand.h"

#include "core/settings/PlayerPrefsHelper.h"
#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "devices/SwingDeviceManager.h"
#include "net/api/social/MarkMessageAsReadRequest.h"
#include "net/transport/ClientSession.h"
#include "player/PlayerLogic.h"
#include "progression/levels/LevelUpPanel.h"
#include "services/EventLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"

using MessageType = MarkMessageAsReadRequest::MessageType;

Routine LevelAndTierUpCommand::RunInternal() {
  if (*instance || SwingDeviceManager::IsDeviceMode()) co_return;
  *instance = this;
  MultiLoader::HideAll();
  ClientSession& session = ClientSession::Instance();
  while (!session.newLevelMessages.empty()) co_await ShowLevel(session.newLevelMessages.front());
  while (!session.newTierMessages.empty()) co_await ShowTier(session.newTierMessages.front());
  MultiLoader::ShowAll();
  *instance = nullptr;
}
void LevelAndTierUpCommand::OnSuspend() {
  if (levelUpPanel) levelUpPanel->Hide(true);
}
void LevelAndTierUpCommand::OnResume() {
  if (levelUpPanel) levelUpPanel->Hide(false);
}

// A profile that was loaded since has the new level and its reward already.
static void GiveToPlayer(const NewLevelMessage& message, const LevelUpPanel::Rewards& rewards) {
  const auto& player = PlayerLogic::CurrentPlayer();
  if (player->level >= message.level) return;
  player->level = message.level;
  player->experience = message.experience;
  player->experienceRequiredThisLevel = message.experienceRequiredThisLevel;
  player->experienceRequiredNextLevel = message.experienceRequiredNextLevel;
  player->credits += rewards.credits;
  player->coins += rewards.coins;
  player->PlayerUpdate();
}

static std::size_t CountItems(const std::vector<NewLevelMessage::Item>& items) {
  return std::size_t(
      std::ranges::count_if(items, [](const auto& item) { return EquipmentDefRepository::Find(item.id) != nullptr; }));
}

Routine LevelAndTierUpCommand::ShowLevel(NewLevelMessage message) {
  const NewLevelMessage::LevelDef level = message.levelData ? message.levelData->level : NewLevelMessage::LevelDef();
  const LevelUpPanel::Rewards rewards{level.creditsAwarded, level.coinsAwarded,
                                      CountItems(level.unlocks) + CountItems(level.featured)};
  GiveToPlayer(message, rewards);
  if (level.coinsAwarded > 0) EventLogic::LogCoinsEvent("LevelUpCoinsRewarded", "LevelUp", "", level.coinsAwarded);

  const auto panel = Own(CreateLevelUpPanel());
  panel->Init(LevelUpPanel::Badge::Player, levelUpTitle, StringTable::GetString("LevelUpLevel") + ToText(message.level),
              rewards);
  co_await ShowPanel(panel);
  EventLogic::LogLevelReached(message.level);
  PlayerPrefsHelper::SetDateTime("LastLevelUp", DateTime::UtcNow());
  std::erase_if(ClientSession::Instance().newLevelMessages,
                [&](const auto& one) { return one.messageId == message.messageId; });
  MarkMessageAsReadRequest::Send(MessageType::NewLevel, message.messageId);
}

Routine LevelAndTierUpCommand::ShowTier(NewTierMessage message) {
  const auto panel = Own(CreateLevelUpPanel());
  const std::size_t items = message.tierData ? CountItems(message.tierData->tier.unlocks) : 0;
  panel->Init(LevelUpPanel::Badge::Player, StringTable::GetString("LevelUpPanel.NewTier"), message.displayName,
              {std::int32_t(message.credits), 0, items});
  co_await ShowPanel(panel);
  std::erase_if(ClientSession::Instance().newTierMessages,
                [&](const auto& one) { return one.messageId == message.messageId; });
  MarkMessageAsReadRequest::Send(MessageType::NewTier, message.messageId);
}

Routine LevelAndTierUpCommand::ShowPanel(Ref<LevelUpPanel> panel) {
  levelUpPanel = panel;
  const auto clicks = panel->CreateClickListener();
  clicks->EnableDeviceKeys();
  co_await clicks;
  clicks->DisableDeviceKeys();
  panel->Destroy();
}
