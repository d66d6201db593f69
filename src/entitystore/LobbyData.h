#pragma once
#include <cstdint>
#include <stack>

#include "engine/object/ProcessWide.h"
#include "entitystore/ComponentTable.h"

// The store of all models and their entities. Models are independent of each other. Other code uses `LobbyEntity`,
// `LobbyModelBase` and queries instead of this class.
class LobbyData {
 public:
  static LobbyData& Instance();

  LobbyModelHandle CreateLobbyModelHandle();
  void ReleaseLobbyModelHandle(LobbyModelHandle model);  // with its entities
  LobbyEntity CreateLobbyEntity(LobbyModelHandle model);
  void DestroyEntity(EntityHandle entity);

  bool IsValid(LobbyModelHandle model) const;
  bool IsValid(EntityHandle entity) const;

  // Increases whenever a component is set or removed in the model.
  std::uint32_t GetModelVersion(LobbyModelHandle model) const { return BlobOf(model).version; }

  template <class T>
  LobbyComponentTable<T>& Table(LobbyModelHandle model) {
    return TableIn<T>(BlobOf(model));
  }

  template <class T>
  void SetComponent(EntityHandle entity, T component) {
    InternalEntity& record = RecordOf(entity);
    auto& table = TableIn<T>(*record.blob);
    table.SetData(entity, std::move(component));
    Mark(record, table, true);
  }
  void SetComponent(EntityHandle entity, const ILobbyComponent& component);
  template <class T>
  const T* FindComponent(EntityHandle entity) {
    return TableIn<T>(*RecordOf(entity).blob).Find(entity);
  }
  template <class T>
  void RemoveComponent(EntityHandle entity) {
    InternalEntity& record = RecordOf(entity);
    auto& table = TableIn<T>(*record.blob);
    table.Remove(entity);
    Mark(record, table, false);
  }
  std::vector<ILobbyComponent> GetComponents(EntityHandle entity) const;  // in the order of their types
  std::vector<std::vector<ILobbyComponent>> GetAllComponents(LobbyModelHandle model) const;  // type by type

 private:
  static constexpr std::size_t maxComponentTypes = 64;  // bits of `InternalEntity::components`

  struct InternalComponentBlob {
    LobbyModelHandle model;
    std::vector<std::unique_ptr<ILobbyComponentTable>> tables;
    std::vector<const ComponentType*> types;  // of the tables
    std::uint32_t version = 0;
  };
  struct InternalEntity {
    EntityHandle handle;
    InternalComponentBlob* blob = nullptr;
    std::uint64_t components = 0;  // a bit for each table that has one of this entity
  };

  InternalComponentBlob& BlobOf(LobbyModelHandle model) const;
  InternalEntity& RecordOf(EntityHandle entity);
  const InternalEntity& RecordOf(EntityHandle entity) const { return const_cast<LobbyData*>(this)->RecordOf(entity); }
  static ILobbyComponentTable& TableIn(InternalComponentBlob& blob, const ComponentType& type);
  template <class T>
  static LobbyComponentTable<T>& TableIn(InternalComponentBlob& blob) {
    return static_cast<LobbyComponentTable<T>&>(TableIn(blob, componentType<T>));
  }
  static void Mark(InternalEntity& record, const ILobbyComponentTable& table, bool isThere);
  void Free(InternalEntity& record);

  std::vector<std::unique_ptr<InternalComponentBlob>> blobs;  // by the models' slots
  std::vector<InternalEntity> entities;                       // by their slots
  std::stack<int, std::vector<int>> freeModels, freeEntities;
  int nextModelId = 1, nextEntityId = 1;
};

template <class T>
void LobbyEntity::SetComponent(T component) const {
  LobbyData::Instance().SetComponent(handle, std::move(component));
}
template <class T>
const T& LobbyEntity::GetComponent() const {
  const T* component = FindComponent<T>();
  if (!component) throw std::logic_error("Component does not exist.");
  return *component;
}
template <class T>
const T* LobbyEntity::FindComponent() const {
  return LobbyData::Instance().FindComponent<T>(handle);
}
template <class T>
void LobbyEntity::RemoveComponent() const {
  LobbyData::Instance().RemoveComponent<T>(handle);
}

// A separate set of entities, destroyed with the model. The lobby is one, a game's settings are another.
class LobbyModelBase {
 public:
  LobbyModelBase() : handle(LobbyData::Instance().CreateLobbyModelHandle()) {}
  LobbyModelBase(const LobbyModelBase&) = delete;
  LobbyModelBase& operator=(const LobbyModelBase&) = delete;
  virtual ~LobbyModelBase();

  LobbyEntity CreateLobbyEntity() { return LobbyData::Instance().CreateLobbyEntity(handle); }
  std::uint32_t Version() const { return LobbyData::Instance().GetModelVersion(handle); }
  template <class T>
  const LobbyComponentTable<T>& Table() const {
    return LobbyData::Instance().Table<T>(handle);
  }
  std::vector<std::vector<ILobbyComponent>> Components() const {
    return LobbyData::Instance().GetAllComponents(handle);
  }

 protected:
  template <class... Components>
  LobbyEntity Create(Components... components) {
    const LobbyEntity entity = CreateLobbyEntity();
    (entity.SetComponent(std::move(components)), ...);
    return entity;
  }

 private:
  const LobbyModelHandle handle;
};

// Base class of views on entities that are known to have certain components, which each view names.
class LobbyArchetype {
 public:
  LobbyArchetype() = default;
  explicit LobbyArchetype(LobbyEntity entity) : lobbyEntity(entity) {}

  template <class T>
  void SetComponent(T component) const {
    lobbyEntity.SetComponent(std::move(component));
  }
  template <class T>
  const T& GetComponent() const {
    return lobbyEntity.GetComponent<T>();
  }
  template <class T>
  bool HasComponent() const {
    return lobbyEntity.HasComponent<T>();
  }
  template <class T>
  void RemoveComponent() const {
    lobbyEntity.RemoveComponent<T>();
  }
  bool Exist() const { return lobbyEntity.Exist(); }
  void Destroy() const { lobbyEntity.Destroy(); }

  friend bool operator==(LobbyArchetype a, LobbyArchetype b) { return a.lobbyEntity == b.lobbyEntity; }

  LobbyEntity lobbyEntity;
};
