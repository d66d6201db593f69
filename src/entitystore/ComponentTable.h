#pragma once
#include <any>
#include <cstdint>
#include <memory>
#include <stdexcept>
#include <vector>

#include "entitystore/LobbyEntity.h"

class ILobbyComponentTable;

// Identifies a type of component by its address, and creates tables for the type.
struct ComponentType {
  std::unique_ptr<ILobbyComponentTable> (*makeTable)(int componentTypeIndex);
};

// A copy of a component of any type.
class ILobbyComponent {
 public:
  template <class T>
  ILobbyComponent(T component);  // implicit for all components
  const ComponentType& Type() const { return *type; }
  template <class T>
  const T* As() const {
    return std::any_cast<T>(&value);
  }

 private:
  const ComponentType* type;
  std::any value;
};

// All components of one type in one model, without gaps. New ones are added at the end, and the last one takes the
// place of a removed one.
class ILobbyComponentTable {
 public:
  explicit ILobbyComponentTable(int componentTypeIndex) : componentTypeIndex(componentTypeIndex) {}
  virtual ~ILobbyComponentTable() = default;

  virtual void SetData(EntityHandle entity, const ILobbyComponent& component) = 0;
  virtual void Remove(EntityHandle entity) = 0;
  virtual ILobbyComponent GetComponentData(EntityHandle entity) const = 0;
  virtual std::vector<ILobbyComponent> GetAllComponents() const = 0;

  std::uint32_t Version() const { return version; }  // increases when rows change or move

  const int componentTypeIndex;

 protected:
  std::uint32_t version = 0;
};

template <class T>
class LobbyComponentTable final : public ILobbyComponentTable {
 public:
  using ILobbyComponentTable::ILobbyComponentTable;

  const std::vector<LobbySelectResult<T>>& Rows() const { return rows; }

  const T* Find(EntityHandle entity) const {
    const int position = PositionOf(entity);
    return position < 0 ? nullptr : &rows[std::size_t(position)].selectedComponent;
  }

  void SetData(EntityHandle entity, T component) {
    ++version;
    if (const int position = PositionOf(entity); position >= 0) {
      rows[std::size_t(position)].selectedComponent = std::move(component);
      return;
    }
    const auto slot = std::size_t(entity.index);
    if (slot >= positions.size()) positions.resize(slot + 1, -1);
    positions[slot] = int(rows.size());
    rows.push_back({LobbyEntity(entity), std::move(component)});
  }
  void SetData(EntityHandle entity, const ILobbyComponent& component) override {
    const T* data = component.As<T>();
    if (!data) throw std::logic_error("Component of another type.");
    SetData(entity, *data);
  }

  void Remove(EntityHandle entity) override {
    const int position = PositionOf(entity);
    if (position < 0) return;
    ++version;
    const EntityHandle last = rows.back().lobbyEntity.Handle();
    std::swap(rows[std::size_t(position)], rows.back());
    positions[std::size_t(last.index)] = position;
    positions[std::size_t(entity.index)] = -1;
    rows.pop_back();
  }

  ILobbyComponent GetComponentData(EntityHandle entity) const override {
    const T* data = Find(entity);
    if (!data) throw std::logic_error("Component does not exist.");
    return *data;
  }
  std::vector<ILobbyComponent> GetAllComponents() const override {
    std::vector<ILobbyComponent> all;
    for (const auto& row : rows) all.push_back(row.selectedComponent);
    return all;
  }

 private:
  int PositionOf(EntityHandle entity) const {
    const auto slot = std::size_t(entity.index);
    return slot < positions.size() ? positions[slot] : -1;
  }

  std::vector<LobbySelectResult<T>> rows;
  std::vector<int> positions;  // in `rows`, by the entity's slot
};

template <class T>
inline constexpr ComponentType componentType{
    [](int index) -> std::unique_ptr<ILobbyComponentTable> { return std::make_unique<LobbyComponentTable<T>>(index); }};

template <class T>
ILobbyComponent::ILobbyComponent(T component) : type(&componentType<T>), value(std::move(component)) {}
