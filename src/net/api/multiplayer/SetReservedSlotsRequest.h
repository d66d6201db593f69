/*
 * Pairs an operation with a slot count and hands both to the room request machinery under the name
 * SetReservedSlots. Both values are const, so a further change needs a new request.
 */
#pragma once
#include "net/api/multiplayer/RoomRequest.h"

// Reserves or frees slots for invited players.
class SetReservedSlotsRequest final : public RoomRequest<> {
 public:
  enum class Operation { Decrease, Increase };

  SetReservedSlotsRequest(Operation operation, std::int32_t reservedSlots)
      : RoomRequest("SetReservedSlots"), operation(operation), reservedSlots(reservedSlots) {}

 private:
  void AddRequestParameters(RequestParameters& parameters) const override;

  const Operation operation;
  const std::int32_t reservedSlots;
};
