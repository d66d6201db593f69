#pragma once
#include <functional>
#include <utility>
#include <vector>

class ILobbyComponent;

// Handles identify the models and entities of the store. Ids are never reused, but slots (`index`) are.
struct LobbyModelHandle {
  int id = 0;  // 0: none
  int index = 0;
};

struct EntityHandle {
  int id = 0;  // 0: none
  int index = 0;
  friend bool operator==(EntityHandle a, EntityHandle b) { return a.id == b.id; }
};

// Refers to an entity of the store, which is a set of components. This value may outlive the entity: then `Exist`
// returns false, and access to components throws.
class LobbyEntity {
 public:
  LobbyEntity() = default;  // no entity
  explicit LobbyEntity(EntityHandle handle) : handle(handle) {}

  template <class T>
  void SetComponent(T component) const;
  void SetComponent(const std::vector<ILobbyComponent>& components) const;
  template <class T>
  const T& GetComponent() const;  // valid until the store changes
  template <class T>
  const T* FindComponent() const;
  template <class T>
  bool HasComponent() const {
    return FindComponent<T>();
  }
  template <class T>
  void RemoveComponent() const;
  std::vector<ILobbyComponent> Components() const;

  bool Exist() const;
  void Destroy() const;
  template <class Row>
  static void DestroyEntities(const std::vector<Row>& rows) {
    for (std::size_t i = 0; i < rows.size(); ++i) EntityOf(rows[i]).Destroy();
  }

  EntityHandle Handle() const { return handle; }
  friend bool operator==(LobbyEntity a, LobbyEntity b) { return a.handle == b.handle; }

 private:
  static LobbyEntity EntityOf(LobbyEntity entity) { return entity; }
  template <class Row>
  static LobbyEntity EntityOf(const Row& row) {
    return row.lobbyEntity;
  }

  EntityHandle handle;
};

// An entity with a copy of one of its components. All queries start with rows of this type.
template <class T>
struct LobbySelectResult {
  LobbyEntity lobbyEntity;
  T selectedComponent;
};
