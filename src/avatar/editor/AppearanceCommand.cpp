#include "avatar/editor/AppearanceCommand.h"

#include "avatar/editor/AppearancePanel.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "net/api/inventory/EquipPlayerItemsRequest.h"
#include "net/api/inventory/GetPlayerInventoryItemsRequest.h"
#include "net/transport/Send.h"
#include "state/player/PlayerLogic.h"

static const std::string stockPictureFolder = "assets/community/images/jex/";

Routine AppearanceCommand::RunInternal() {
  const auto request = New<GetPlayerInventoryItemsRequest>();
  request->itemType = ItemType::Avatar;
  if (!co_await Send(this, request, StringTable::GetString("webrequest.gearProgress"))) co_return;

  const auto panel = Own(CreateAppearancePanel());
  panel->Init(request->response->items);
  const auto clicks = panel->CreateClickListener();
  co_await clicks;
  if (clicks->Pop()->name == "ButtonClose") {
    if (panel->currentAvatar) co_await EquipAvatar(panel->currentAvatar->item->gameObjectId);
    co_await NextFrame();
  }
  panel->Destroy();
}

Routine AppearanceCommand::EquipAvatar(std::string gameObjectId) {
  const auto request = New<EquipPlayerItemsRequest>(ItemType::Avatar, gameObjectId);
  const bool isEquipped = co_await Send(this, request, StringTable::GetString("webrequest.setplayermodel"));
  const auto& player = PlayerLogic::CurrentPlayer();
  if (!isEquipped || !player) co_return;
  if (player->imageUrl.find(stockPictureFolder) != std::string::npos) {
    player->imageUrl = MediaProvider::GetMediaUrl(stockPictureFolder + gameObjectId + ".jpg");
  }
}
