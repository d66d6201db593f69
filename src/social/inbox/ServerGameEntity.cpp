/*
 * Reads inbox entities from XML with the help of definitions that the server supplies. Bind has to
 * run first: it stores the id of the inbox family, the bit number of each component name and the
 * static notifications, all shared by the whole process. An entity's Fields then checks the family
 * and creates a typed record for the listed components that it knows. Names are translated to bits
 * through the bound definitions, so the bit positions aren't fixed in the client.
 */
#include "social/inbox/ServerGameEntity.h"

#include <algorithm>

#include "engine/object/ProcessWide.h"
#include "social/inbox/ItemInboxComponents.h"

namespace {
constexpr const char* familyName = "ItemInbox";

struct Bound {
  // Stays at -1 until definitions with the inbox family are bound, so an entity that names a real
  // family is refused before that.
  std::int32_t family = -1;
  std::map<std::string, std::int32_t> components;
  std::map<std::string, SharedGameEntityDef::StaticNotification> notifications;
};
ProcessWide<Bound> bound;

// Maps the name of an XML element to the function that makes its record. A new component type
// needs a row here, or its element is skipped.
const std::map<std::string_view, std::shared_ptr<ItemInboxComponentData> (*)()> records = {
    {"ItemInboxStorePackComponent", Make<ItemInboxComponentData, ItemInboxStorePackComponentData>},
    {"ItemInboxSponsorPackComponent", Make<ItemInboxComponentData, ItemInboxSponsorPackComponentData>},
    {"ItemInboxTransactionComponent", Make<ItemInboxComponentData, ItemInboxTransactionComponentData>},
    {"ItemInboxPromotionEarnedComponent", Make<ItemInboxComponentData, ItemInboxPromotionEarnedComponentData>},
    {"ItemInboxGiftReceivedComponent", Make<ItemInboxComponentData, ItemInboxGiftReceivedComponentData>},
    {"ItemInboxStaticNotificationComponent", Make<ItemInboxComponentData, ItemInboxStaticNotificationComponentData>},
    {"ItemInboxShootoutPrizeComponent", Make<ItemInboxComponentData, ItemInboxShootoutPrizeComponentData>},
    {"ItemInboxMessageComponent", Make<ItemInboxComponentData, ItemInboxMessageComponentData>},
    {"ItemInboxCountryClubComponent", Make<ItemInboxComponentData, ItemInboxCountryClubMessageData>},
};
}  // namespace

void ItemInboxServerGameEntity::Bind(const SharedGameEntityDef& definitions) {
  *bound = {};
  for (const auto& notice : definitions.staticNotifications) bound->notifications.emplace(notice.code, notice);
  const auto family = std::ranges::find(definitions.families, familyName, &SharedGameEntityDef::Family::name);
  // The old state is already dropped here, so without the inbox family no component name has a
  // bit.
  if (family == definitions.families.end()) return;
  bound->family = family->id;
  for (const auto& component : family->components) bound->components.emplace(component.name, component.id);
}

std::int64_t ItemInboxServerGameEntity::GetComponentsBitField(const std::vector<std::string>& names) {
  std::int64_t bits = 0;
  for (const std::string& name : names) {
    // A name without a definition adds no bit. Ids 0 and 3 together give 1 | 8 = 9, while id 31
    // gives -2147483648.
    const auto found = bound->components.find(name);
    // The server's masks are signed 32-bit numbers, so the highest bit is sign-extended to 64 bits.
    if (found != bound->components.end()) bits |= std::int32_t(1u << (found->second & 31));
  }
  return bits;
}

// The pointer refers into the bound definitions and is valid until the next Bind.
const SharedGameEntityDef::StaticNotification* ItemInboxServerGameEntity::FindStaticNotification(
    const std::string& code) {
  const auto found = bound->notifications.find(code);
  return found == bound->notifications.end() ? nullptr : &found->second;
}

void ItemInboxServerGameEntity::Fields(XmlFields& f) {
  std::int32_t family = -1;
  f.Attribute("gameEntityId", id);
  // Has to be read before the list of components, whose elements are checked against these bits.
  f.Attribute("componentsBitField", componentBitField);
  f.Attribute("gameEntityFamilyId", family);
  if (family != bound->family) throw XmlParseException("unable to parse xml", "an entity of an unknown family");

  f.Element("mainComponent", main);
  // An entity without the list is still valid; it just has no records.
  const XmlFields list = f.FirstChild("components");
  if (!list) return;
  for (XmlFields element : list.Children()) {
    const auto make = records.find(element.Name());
    // Skips elements without a record type and those whose bit isn't set, so one unknown component
    // doesn't spoil the entity.
    if (make == records.end() || !HasComponent(element.Name())) continue;
    const auto record = make->second();
    record->Fields(element);
    components.emplace(element.Name(), record);
  }
}

void ItemInboxServerGameEntity::Main::Fields(XmlFields& f) {
  f.Attribute("userId", userId);
  f.Attribute("subject", subject);
  f.Attribute("created", created);
  f.Attribute("expires", expires);
}

void SharedGameEntityDef::Fields(XmlFields& f) {
  // Bind searches these families by name and takes the component ids of the inbox's own.
  f.List("gameEntityFamilies", "gameEntityFamily", families);
  f.List("itemInboxStaticNotifications", "itemInboxStaticNotificationDef", staticNotifications);
}
void SharedGameEntityDef::StaticNotification::Fields(XmlFields& f) {
  f.Attribute("code", code);
  f.Element("clientData", clientData);
}
void SharedGameEntityDef::Family::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("name", name);
  f.List("components", "component", components);
}
void SharedGameEntityDef::Component::Fields(XmlFields& f) {
  // The position of the component's bit in the mask, not the mask itself: id 3 stands for the
  // value 8.
  f.Attribute("id", id);
  f.Attribute("name", name);
}
