/*
 * Creates and destroys models and entities, and keeps each entity's mask of components in step
 * with the tables of its model. A handle is first turned into a record or blob, which throws if
 * the handle is out of date. Slots of destroyed entries are used again under a new id. Changes to
 * components raise the model's version, which cached queries compare.
 */
#include "entitystore/LobbyData.h"

#include <algorithm>
#include <bit>

namespace {
ProcessWide<std::shared_ptr<LobbyData>> theStore;

// Prefers the slot that was freed last, otherwise appends one. With 3 slots and none free it
// returns 3; after slot 1 is freed, the next call returns 1.
template <class Slots>
int TakeSlot(std::stack<int, std::vector<int>>& free, Slots& slots) {
  if (free.empty()) {
    slots.emplace_back();
    return int(slots.size()) - 1;
  }
  const int slot = free.top();
  free.pop();
  return slot;
}

// Visits the types of an entity's components in their order.
template <class Visit>
void ForEachBit(std::uint64_t bits, Visit visit) {
  // Clears the lowest set bit each round: 0b1010 visits 1, then 3.
  for (; bits; bits &= bits - 1) visit(std::size_t(std::countr_zero(bits)));
}
}  // namespace

LobbyData& LobbyData::Instance() {
  if (!*theStore) *theStore = std::make_shared<LobbyData>();
  return **theStore;
}

LobbyModelHandle LobbyData::CreateLobbyModelHandle() {
  const LobbyModelHandle handle{nextModelId++, TakeSlot(freeModels, blobs)};
  auto& blob = blobs[std::size_t(handle.index)] = std::make_unique<InternalComponentBlob>();
  blob->model = handle;
  return handle;
}

void LobbyData::ReleaseLobbyModelHandle(LobbyModelHandle model) {
  const InternalComponentBlob* blob = &BlobOf(model);
  // The tables are not touched, because they go with the blob. Free records have no blob, so their
  // slots are not pushed a second time.
  for (InternalEntity& record : entities) {
    if (record.blob == blob) Free(record);
  }
  blobs[std::size_t(model.index)].reset();
  freeModels.push(model.index);
}

LobbyEntity LobbyData::CreateLobbyEntity(LobbyModelHandle model) {
  InternalComponentBlob& blob = BlobOf(model);
  const EntityHandle handle{nextEntityId++, TakeSlot(freeEntities, entities)};
  entities[std::size_t(handle.index)] = {.handle = handle, .blob = &blob};
  return LobbyEntity(handle);
}

void LobbyData::DestroyEntity(EntityHandle entity) {
  InternalEntity& record = RecordOf(entity);
  ForEachBit(record.components, [&](std::size_t type) {
    record.blob->tables[type]->Remove(entity);
    ++record.blob->version;
  });
  // Must come last: it clears the mask and the blob pointer that the loop uses.
  Free(record);
}

void LobbyData::Free(InternalEntity& record) {
  // The index must be saved before the record is cleared. The blank record has id 0, so old
  // handles no longer match.
  freeEntities.push(record.handle.index);
  record = {};
}

bool LobbyData::IsValid(LobbyModelHandle model) const {
  const auto slot = std::size_t(model.index);
  return slot < blobs.size() && blobs[slot] && blobs[slot]->model.id == model.id;
}

bool LobbyData::IsValid(EntityHandle entity) const {
  const auto slot = std::size_t(entity.index);
  // A free slot holds id 0, so without the first test an empty handle could match it.
  return entity.id != 0 && slot < entities.size() && entities[slot].handle == entity;
}

LobbyData::InternalComponentBlob& LobbyData::BlobOf(LobbyModelHandle model) const {
  if (!IsValid(model)) throw std::logic_error("Invalid lobby model handle.");
  return *blobs[std::size_t(model.index)];
}

LobbyData::InternalEntity& LobbyData::RecordOf(EntityHandle entity) {
  if (!IsValid(entity)) throw std::logic_error("Invalid entity handle.");
  return entities[std::size_t(entity.index)];
}

// A table is made when its type is first asked for.
ILobbyComponentTable& LobbyData::TableIn(InternalComponentBlob& blob, const ComponentType& type) {
  // Types are compared by address. A table's position is also its type's position in `types` and
  // its bit in the mask.
  const auto place = std::ranges::find(blob.types, &type);
  if (place != blob.types.end()) return *blob.tables[std::size_t(place - blob.types.begin())];
  if (blob.types.size() == maxComponentTypes) throw std::logic_error("Too many component types.");
  blob.types.push_back(&type);
  return *blob.tables.emplace_back(type.makeTable(int(blob.tables.size())));
}

void LobbyData::Mark(InternalEntity& record, const ILobbyComponentTable& table, bool isThere) {
  // The one must have 64 bits, since the index can reach 63. Table 3 has the bit value 8.
  const std::uint64_t bit = std::uint64_t(1) << table.componentTypeIndex;
  record.components = isThere ? record.components | bit : record.components & ~bit;
  ++record.blob->version;
}

void LobbyData::SetComponent(EntityHandle entity, const ILobbyComponent& component) {
  InternalEntity& record = RecordOf(entity);
  ILobbyComponentTable& table = TableIn(*record.blob, component.Type());
  table.SetData(entity, component);
  Mark(record, table, true);
}

std::vector<ILobbyComponent> LobbyData::GetComponents(EntityHandle entity) const {
  const InternalEntity& record = RecordOf(entity);
  std::vector<ILobbyComponent> components;
  ForEachBit(record.components,
             [&](std::size_t type) { components.push_back(record.blob->tables[type]->GetComponentData(entity)); });
  return components;
}

std::vector<std::vector<ILobbyComponent>> LobbyData::GetAllComponents(LobbyModelHandle model) const {
  std::vector<std::vector<ILobbyComponent>> components;
  for (const auto& table : BlobOf(model).tables) components.push_back(table->GetAllComponents());
  return components;
}

// ---- Members of `LobbyEntity` and `LobbyModelBase`

void LobbyEntity::SetComponent(const std::vector<ILobbyComponent>& components) const {
  for (const ILobbyComponent& component : components) LobbyData::Instance().SetComponent(handle, component);
}
std::vector<ILobbyComponent> LobbyEntity::Components() const { return LobbyData::Instance().GetComponents(handle); }
bool LobbyEntity::Exist() const { return LobbyData::Instance().IsValid(handle); }
void LobbyEntity::Destroy() const { LobbyData::Instance().DestroyEntity(handle); }

LobbyModelBase::~LobbyModelBase() {
  LobbyData& store = LobbyData::Instance();
  // The model may have been released already, and releasing it again would throw from a
  // destructor.
  if (store.IsValid(handle)) store.ReleaseLobbyModelHandle(handle);
}
