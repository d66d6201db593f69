/*
 * Lists the avatars of media/avatars.xml as shop items and puts a chosen one on the player. Both
 * requests read the same definitions, and no ownership is checked. The id that GetAvatars writes
 * as GameObjectID is the one that EquipAvatar expects back as gameObjectId.
 */
#include "store/Avatars.h"

#include "common/Definitions.h"
#include "common/Xml.h"
#include "store/Catalogue.h"
#include "world/Goals.h"

namespace localserver {

static const pugi::xml_document& LoadAvatars(const StoreCall& call) {
  return Definitions(call.world.data / "media/avatars.xml");
}

void GetAvatars(StoreCall& call, Reply& reply) {
  const auto& avatars = LoadAvatars(call);
  pugi::xml_document document;
  auto list = document.append_child("ItemList");
  auto items = list.append_child("Items");
  for (const auto avatar : avatars.first_child().children("avatarDef")) {
    const std::string id = avatar.attribute("id").value();
    const auto item = items.append_child("Item");
    AddText(item, "ID", ShopIdOf(id));
    AddText(item, "ItemType", "Avatar");
    AddText(item, "Name", avatar.attribute("name").value());
    AddText(item, "GameObjectID", id);
    AddText(item, "ImageMedium", "avatars/" + id + ".png");
  }
  // Counted from the finished nodes, so the total matches the list; everything fits on one page.
  AddText(list, "TotalItems", std::to_string(std::distance(items.begin(), items.end())));
  AddText(list, "TotalPages", "1");
  reply.body = ToText(document);
}

void EquipAvatar(StoreCall& call, Reply&) {
  const auto& avatars = LoadAvatars(call);
  const auto avatar = avatars.first_child().find_child_by_attribute("id", call.Field("gameObjectId").c_str());
  if (!avatar) throw StoreError{"ZazUraz_ItemNotFound", "There is no such avatar."};
  const auto profile = call.player->profile.first_child();
  // Both attributes get the same asset. An unknown id has already been refused, so the profile is
  // never left with an empty one.
  for (const char* name : {"AvatarAssetId", "MobileAvatarAssetId"}) {
    Set(profile, name, std::string(avatar.attribute("asset").value()));
  }
  Set(profile, "AvatarGender", std::string(avatar.attribute("gender").value()));
  AdvanceGoals(call.world, *call.player, "FTE_CUSTOMIZE_AVATAR");
}

}  // namespace localserver
