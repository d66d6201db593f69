#pragma once
#include <functional>
#include <utility>
#include <vector>

class ILobbyComponent;

// A handle names a thing of the store by a number that is never used again, and by the slot in which it lies.
struct LobbyModelHandle {
  int id = 0;  // 0: none
  int index = 0;
};

struct EntityHandle {
  int id = 0;  // 0: none
  int index = 0;
  friend bool operator==(EntityHandle a, EntityHandle b) { return a.id == b.id; }
};

// An entity of the store: a name for the components that were set on it. It is a small value, and stays one after the
// entity has gone: `Exist` tells. Whatever else is asked of it then is an error.
class LobbyEntity {
 public:
  LobbyEntity() = default;  // no entity
  explicit LobbyEntity(EntityHandle handle) : handle(handle) {}

  template <class T>
  void SetComponent(T component) const;
  void SetComponent(const std::vector<ILobbyComponent>& components) const;
  template <class T>
  const T& GetComponent() const;  // as it is until the next change of the store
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

// An entity beside a copy of one of its components: the rows with which every query begins.
template <class T>
struct LobbySelectResult {
  LobbyEntity lobbyEntity;
  T selectedComponent;
};
