#pragma once
#include "engine/data/DateTime.h"
#include "engine/data/Guid.h"

struct ItemInboxComponentData;

// The server's ids for entity and component names. Read from "GameEntityDef.xml" at start-up.
struct SharedGameEntityDef {
  static constexpr const char* XmlName = "gameEntityDef";

  struct Component {
    std::int32_t id = -1;
    std::string name;
    void Fields(XmlFields& f);
  };
  struct Family {
    std::int32_t id = -1;
    std::string name;
    std::vector<Component> components;
    void Fields(XmlFields& f);
  };
  struct StaticNotification {
    struct ClientData {
      std::string displayTemplate;
      void Fields(XmlFields& f) { f.Attribute("template", displayTemplate); }
    };
    std::string code;
    ClientData clientData;
    void Fields(XmlFields& f);
  };
  std::vector<Family> families;
  std::vector<StaticNotification> staticNotifications;
  void Fields(XmlFields& f);
};

// An entry of the item inbox: a gift, packs, a prize, a message. Its bits say which components it has; some are only a
// mark and have no record.
struct ItemInboxServerGameEntity {
  struct Main {
    std::string userId, subject;
    DateTime created;
    std::optional<DateTime> expires;
    void Fields(XmlFields& f);
  };

  static void Bind(const SharedGameEntityDef& definitions);  // duplicate names and codes are ignored
  static std::int64_t GetComponentsBitField(const std::vector<std::string>& names);
  static bool HasComponent(std::int64_t bitField, const std::string& name) {
    return (bitField & GetComponentsBitField({name})) != 0;
  }
  static const SharedGameEntityDef::StaticNotification* FindStaticNotification(const std::string& code);

  Guid id;
  std::int64_t componentBitField = 0;
  std::optional<Main> main;
  std::map<std::string, std::shared_ptr<const ItemInboxComponentData>> components;  // by name

  bool HasComponent(const std::string& name) const { return HasComponent(componentBitField, name); }
  bool HasGiftComponent() const { return HasComponent("ItemInboxGiftReceivedComponent"); }
  bool HasAdminMessageComponent() const { return HasComponent("ItemInboxMessageComponent"); }
  bool HasNotificationComponent() const { return HasComponent("ItemInboxStaticNotificationComponent"); }
  bool HasCountryClubMessageComponent() const { return HasComponent("ItemInboxCountryClubComponent"); }
  bool HasItemInboxComponent() const {
    return HasComponent("ItemInboxStorePackComponent") || HasComponent("ItemInboxSponsorPackComponent");
  }

  // Returns the entry's record of type T, or null.
  template <class T>
  const T* Find() const {
    for (const auto& component : components) {
      if (const T* found = dynamic_cast<const T*>(component.second.get())) return found;
    }
    return nullptr;
  }

  void Fields(XmlFields& f);
};
