/*
 * Derives the texts, icon and tile contents of an inbox entry from its components. The short text
 * needs just the bit field and the subject, so it also works for entries whose records weren't
 * downloaded; the long text and the tile read the records of a full entity. For a text, the
 * component names are joined into a string key, variables are collected, and the string table
 * expands the key with them. For a tile, a pack is shown directly, while a promotion or gift leads
 * to an equipment definition. Nothing is stored here.
 */
#include "social/inbox/ItemInboxLogic.h"

#include "avatar/AvatarDef.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "engine/data/Conversion.h"
#include "engine/data/Json.h"
#include "engine/data/Text.h"
#include "net/api/social/GetItemInboxContentRequest.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/gear/GearItemDef.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/PowerUpDef.h"
#include "shop/gear/SponsorLogic.h"
#include "social/inbox/ItemInboxComponents.h"
#include "state/player/PlayerLogic.h"

namespace ItemInboxLogic {
namespace {
using Entity = ItemInboxServerGameEntity;

// A word that applies to entries with that component.
struct Wording {
  const char *component, *word;
};
// Unlike in the tables below, all matches are used, and their order here is their order in the
// key. An entry with the CS reward and sponsor pack components starts with "Inbox.CS.SponsorPack",
// so reordering the rows changes keys.
constexpr Wording leadingFragments[] = {
    {"ItemInboxCSRewardComponent", "CS"},
    {"ItemInboxPromotionRewardComponent", "Promotion"},
    {"ItemInboxWeeklyWin", "WeeklyWin"},
    {"ItemInboxStorePackComponent", "StorePack"},
    {"ItemInboxSponsorPackComponent", "SponsorPack"},
    {"ItemInboxMessageComponent", "AdminMessage"},
};

// In each of the following tables, the first match is used.
constexpr Wording icons[] = {
    {"ItemInboxGiftReceivedComponent", "gift"},
    {"ItemInboxShootoutPrizeComponent", "trophy"},
    {"ItemInboxStorePackComponent", "tshirt-crew"},
    {"ItemInboxSponsorPackComponent", "tshirt-crew"},
    {"ItemInboxWeeklyWin", "trophy"},
    {"ItemInboxPromotionEarnedComponent", "star-circle"},
    {"ItemInboxPromotionRewardComponent", "star-circle"},
};
constexpr Wording storePackColors[] = {
    {"ItemInboxGoldStorePackComponent", "sponsor.Gold"},
    {"ItemInboxSilverStorePackComponent", "sponsor.Silver"},
    {"ItemInboxPlatinumStorePackComponent", "sponsor.Platinum"},
};
constexpr Wording sponsorPackColors[] = {
    {"ItemInboxPlatinumSponsorPackComponent", "sponsor.Platinum"},
    {"ItemInboxGoldSponsorPackComponent", "sponsor.Gold"},
    {"ItemInboxSilverSponsorPackComponent", "sponsor.Silver"},
    {"ItemInboxBronzeSponsorPackComponent", "sponsor.Bronze"},
};
constexpr Wording weeklyWinTiers[] = {
    {"ItemInboxWeeklyWinTier0", "Inbox.WeeklyWinTier0"},
    {"ItemInboxWeeklyWinTier1", "Inbox.WeeklyWinTier1"},
    {"ItemInboxWeeklyWinTier2", "Inbox.WeeklyWinTier2"},
};

// Needs two bits: the one of the kind and the one of a variant. The result is null if the kind is
// missing, even when a variant's bit is set, and also if no variant is known for it.
const char* FindKey(std::int64_t components, const char* kind, std::span<const Wording> variants) {
  if (!Entity::HasComponent(components, kind)) return nullptr;
  for (const Wording& variant : variants) {
    if (Entity::HasComponent(components, variant.component)) return variant.word;
  }
  return nullptr;
}

// An entity may lack its main component; it then counts as having an empty subject.
std::string SubjectOf(const Entity& entity) { return entity.main ? entity.main->subject : ""; }

// Null means that the record isn't at hand, as for short texts, which gives the general fragment.
const char* PromotionFragment(const ItemInboxPromotionEarnedComponentData* earned) {
  if (!earned) return "PromotionEarned";
  if (!earned->exists) return "PromotionEarnedNoMeta";
  // The items are one text separated by commas: "a,b" gives the Multi fragment, while "a" or an
  // empty text gives Single.
  const bool hasSeveral = earned->promotion.items.find(',') != std::string::npos;
  return hasSeveral ? "PromotionEarnedWithMetaMulti" : "PromotionEarnedWithMetaSingle";
}

// Builds the key in a fixed order: "Inbox", the leading fragments, the special cases below, then
// the suffix. A store pack from an earned promotion without data gives
// "Inbox.StorePack.PromotionEarnedNoMeta.Long". Without a known component the short key is
// "Inbox.Short", which IsSupported compares with the title to detect unknown entries.
std::string StringId(std::int64_t components, const std::string& subject,
                     const ItemInboxPromotionEarnedComponentData* earned, const char* suffix) {
  const auto has = [&](const char* component) { return Entity::HasComponent(components, component); };
  std::vector<std::string> fragments{"Inbox"};
  for (const Wording& fragment : leadingFragments) {
    if (has(fragment.component)) fragments.emplace_back(fragment.word);
  }
  // The subject of a static notification is itself a part of the key: "Foo" gives
  // "Inbox.Foo.Short". An empty one is left out, as it would put two dots in a row.
  if (has("ItemInboxStaticNotificationComponent") && !subject.empty()) fragments.push_back(subject);
  if (has("ItemInboxPromotionEarnedComponent")) fragments.emplace_back(PromotionFragment(earned));
  if (has("ItemInboxGiftReceivedComponent")) fragments.emplace_back("GiftReceived");
  if (has("ItemInboxShootoutPrizeComponent")) fragments.emplace_back("ShootoutPrize");
  fragments.emplace_back(suffix);
  return Join(fragments, ".");
}

// If two variables have the same name, the first one wins, here and among the detailed ones.
StringTable::Context GetShortContextVariables(std::int64_t components, const std::string& subject) {
  StringTable::Context variables;
  if (Entity::HasComponent(components, "ItemInboxShootoutPrizeComponent")) {
    // The subject of a shootout prize is a JSON object rather than a title, and its members become
    // variables. If it can't be read, the text simply gets none of them.
    if (const auto members = ReadJsonObject(subject)) variables.insert(members->begin(), members->end());
  }
  // A sponsor pack's colour goes before a store pack's if the entry has both. Without a known
  // colour neither of the two variables is set.
  const char* colorKey = FindKey(components, "ItemInboxSponsorPackComponent", sponsorPackColors);
  if (!colorKey) colorKey = FindKey(components, "ItemInboxStorePackComponent", storePackColors);
  if (colorKey) {
    const std::string color = StringTable::GetExpandedString(colorKey);
    variables.emplace("PackColor", color);
    variables.emplace("PackColor_TL", ToLower(color));
  }
  return variables;
}

StringTable::Context GetDetailedContextVariables(const Entity& entity) {
  StringTable::Context variables;
  if (const char* tierKey = FindKey(entity.componentBitField, "ItemInboxWeeklyWin", weeklyWinTiers)) {
    variables.emplace("WeeklyWinCount", StringTable::GetExpandedString(tierKey));
  }
  if (const auto* pack = entity.Find<ItemInboxSponsorPackComponentData>()) {
    // A sponsor without a definition gets a general name, so that the variable is set whenever
    // there is a pack record.
    const auto sponsor = SponsorLogic::FindSponsorDef(pack->sponsor);
    variables.emplace("SponsorName", sponsor ? sponsor->displayName : StringTable::GetString("Inbox.unknownSponsor"));
  }
  if (const auto* earned = entity.Find<ItemInboxPromotionEarnedComponentData>(); earned && earned->exists) {
    variables.emplace("PromotionNameEnglishOnly", earned->promotion.name);
  }
  if (const auto* gift = entity.Find<ItemInboxGiftReceivedComponentData>()) {
    variables.emplace("From", gift->from.userName);
  }
  if (const auto* prize = entity.Find<ItemInboxShootoutPrizeComponentData>()) {
    variables.emplace("Rank", ToText(prize->rank));
  }
  return variables;
}

// Picks picture, name and count by the dynamic type of the definition. Gear is handled first
// because its picture comes from another source than the one shared by the remaining kinds.
InboxDetails GetInboxDetails(const EquipmentDef& def) {
  if (const auto* gear = dynamic_cast<const GearItemDef*>(&def)) {
    // The picture depends on the current player, who is dereferenced here, so a player must be
    // loaded before gear is looked up.
    const auto asset = GearLogic::GenderAssetIdForGearLevel(gear->level, gear->gearCode, *PlayerLogic::CurrentPlayer());
    return {GearLogic::WearableIconLargeUrl(asset), GearLogic::GearName(gear->gearCode), 1};
  }
  const std::string url = MediaProvider::GetZazUrazUrl(def.zazUrazData.imageLarge);
  if (const auto* powerUp = dynamic_cast<const PowerUpDef*>(&def)) {
    const bool isEffect = powerUp->powerUpParams.benefitType == PowerUpDef::BenefitType::ZuzuBallEffects;
    // Power-ups other than ball effects with data get the count 0, which hides the number on the
    // tile.
    if (!isEffect || !powerUp->ballEffectData) return {url, def.Name(), 0};
    const std::string name = StringTable::GetFormattedString(
        "Inbox.PromotionBallEffectName", StringTable::GetString(powerUp->ballEffectData->labelText));
    // For a ball effect the count is its duration, cut to a whole number: 7.5 becomes 7.
    return {url, name, std::int32_t(powerUp->powerUpParams.duration.ToDouble())};
  }
  // One ball set counts as a sleeve of balls, other equipment as a single piece.
  return {url, def.Name(), dynamic_cast<const BallSetDef*>(&def) ? ItemLogic::BallsInASleeve : 1};
}
}  // namespace

// The inbox message's id stands in when there is no entity, as for global messages. The repository
// uses the result as its map key, so it has to be the id that a deletion event names.
Guid GetGuidForItem(const ItemInboxItem& item) { return item.gameEntityId ? item.gameEntityId : item.inboxMessageId; }

// ---- Texts
std::string GetShortStringId(std::int64_t components, const std::string& subject) {
  // No record is available here, so an earned promotion always gets the general fragment
  // "PromotionEarned".
  return StringId(components, subject, nullptr, "Short");
}
std::string GetLongStringId(const Entity& entity) {
  const auto* earned = entity.Find<ItemInboxPromotionEarnedComponentData>();
  return StringId(entity.componentBitField, SubjectOf(entity), earned, "Long");
}

std::string GetShortStringForItemInboxItem(std::int64_t components, const std::string& subject) {
  // Messages and gifts carry a title in their subject. With an empty one they fall through to a
  // key such as "Inbox.GiftReceived.Short".
  const bool isLetter = Entity::HasComponent(components, "ItemInboxMessageComponent") ||
                        Entity::HasComponent(components, "ItemInboxGiftReceivedComponent");
  if (isLetter && !subject.empty()) return subject;  // the sender's own title
  return StringTable::GetExpandedString(GetShortStringId(components, subject),
                                        GetShortContextVariables(components, subject));
}
const char* IconOf(std::int64_t components) {
  // The order of the table decides: a gift that contains a store pack shows "gift", not
  // "tshirt-crew". Entries without a match get the envelope.
  const auto found = std::ranges::find_if(
      icons, [&](const Wording& icon) { return Entity::HasComponent(components, icon.component); });
  return found == std::end(icons) ? "email" : found->word;
}
std::string GetLongStringForItemInboxItem(const Entity& entity) {
  auto variables = GetShortContextVariables(entity.componentBitField, SubjectOf(entity));
  // Merging keeps names that are already there, so a "Rank" in the subject's JSON wins over the
  // rank of the prize record.
  variables.merge(GetDetailedContextVariables(entity));
  return StringTable::GetExpandedString(GetLongStringId(entity), variables);
}

std::string ItemInboxTypeString(ItemInboxType type) {
  switch (type) {
    case ItemInboxType::Attachment: return StringTable::GetExpandedString("Inbox.claim");
    // Messages with a link offer deletion on this button; the link has its own text in the
    // content.
    case ItemInboxType::DeepLink:
    case ItemInboxType::ExternalLink: return StringTable::GetExpandedString("Inbox.delete");
    default: return StringTable::GetExpandedString("Generic.Close");
  }
}

// ---- Contents of an entry
bool HasItem(const Entity& entity) {
  // An earned promotion counts as an item whether or not the general check covers it.
  return entity.HasItemInboxComponent() || entity.HasComponent("ItemInboxPromotionEarnedComponent");
}
// An entry with both a notification and an item isn't a notice, because there is more to it than
// text.
bool IsNotice(const Entity& entity) { return entity.HasNotificationComponent() && !HasItem(entity); }
bool IsItemGiftable(const Entity& entity) {
  const auto* gift = entity.Find<ItemInboxGiftReceivedComponentData>();
  // The lookup is limited to power-ups, so a gift of other equipment gives null and isn't
  // giftable.
  const auto powerUp = gift ? EquipmentDefRepository::Find<PowerUpDef>(gift->gameObjectId) : nullptr;
  return powerUp && powerUp->powerUpParams.benefitType == PowerUpDef::BenefitType::PremierMembership;
}
bool ShouldIgnorePromotionItem(const Promotion::PromotionItem::GameObject& object) {
  // Avatars are recognised by their id being known to the avatar definitions.
  return EquipmentDefRepository::Find<AvatarDef>(object.id) != nullptr;
}

std::optional<InboxDetails> FindInboxDetails(const Entity& entity) {
  // Both pack types share a base, so one pointer serves for either; the sponsor pack is tried only
  // if there is no store pack.
  const ItemInboxPackComponentData* pack = entity.Find<ItemInboxStorePackComponentData>();
  if (!pack) pack = entity.Find<ItemInboxSponsorPackComponentData>();
  if (pack) {
    return InboxDetails{MediaProvider::GetSponsorBundleImageUrl(pack->packColor),
                        StringTable::GetString("Inbox." + pack->packColor), pack->count};
  }
  if (const auto* earned = entity.Find<ItemInboxPromotionEarnedComponentData>()) {
    const auto& items = earned->promotion.detailedItems;
    // An earned promotion without objects ends the search here, even if the entry also has a gift.
    if (items.empty() || items.front().gameObjects.empty()) return std::nullopt;
    // The first object of the first item stands for the whole promotion.
    return FindInboxDetails(items.front().gameObjects.front().id);
  }
  const auto* gift = entity.Find<ItemInboxGiftReceivedComponentData>();
  return gift ? FindInboxDetails(gift->gameObjectId, gift->count) : std::nullopt;
}

std::optional<InboxDetails> FindInboxDetails(std::string_view equipmentId, std::int32_t quantity) {
  const auto def = EquipmentDefRepository::Find(equipmentId);
  if (!def) return std::nullopt;
  InboxDetails details = GetInboxDetails(*def);
  // A hidden count of 0 is treated as 1 before multiplying, so three such power-ups show 3 rather
  // than 0. An effect lasting 7 with quantity 2 shows 14. A quantity of 1 or less changes nothing.
  if (quantity > 1) details.count = std::max(details.count, 1) * quantity;
  return details;
}
}  // namespace ItemInboxLogic
