#pragma once
#include <map>
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "entitystore/Query.h"

// Passes each component that a query finds to the handler of its key. Components without a handler are skipped.
template <class T, class Key>
class LobbyHandlerGroup {
 public:
  using Handler = std::function<void(const T& entry)>;
  using ControllerCallback = std::function<void(const T& entry, const Handler& handler)>;
  using SelectKey = Key (*)(const T& entry);

  // `onEntry` is called for each component, also without a handler, and calls the handler itself.
  LobbyHandlerGroup(Query<LobbySelectResult<T>> query, SelectKey selectKey, ControllerCallback onEntry = {})
      : query(std::move(query)), selectKey(selectKey), onEntry(std::move(onEntry)) {}

  void AddHandler(Key id, Handler handler) {
    if (!handlers.emplace(id, std::move(handler)).second) throw std::logic_error("The key has a handler already.");
  }

  // `destroyEntities`: the components are one-time requests, destroyed afterwards with those that handlers have added.
  void Run(LobbyDataViewContext& context, bool destroyEntities) {
    const LobbyDataViewContextBlock block(context);
    static const Handler nothing = [](const T&) {};
    walked = query.Many();  // a copy, because handlers change the model
    for (std::size_t i = 0; i < walked.size(); ++i) {
      const T& entry = walked[i].selectedComponent;
      const auto found = handlers.find(selectKey(entry));
      const Handler& handler = found == handlers.end() ? nothing : found->second;
      if (onEntry) {
        onEntry(entry, handler);
      } else {
        handler(entry);
      }
    }
    if (!destroyEntities) return;
    walked = query.Many();
    LobbyEntity::DestroyEntities(walked);
  }
  void Run(bool destroyEntities) { Run(LobbyDataViewContextManager::Peek(), destroyEntities); }

 private:
  const Query<LobbySelectResult<T>> query;
  const SelectKey selectKey;
  const ControllerCallback onEntry;
  std::map<Key, Handler> handlers;
  std::vector<LobbySelectResult<T>> walked;
};

// Calls the transition of each component's key.
template <class T, class Key>
class LobbyTransitionGroup {
 public:
  using Transition = std::function<void(Key)>;
  using SelectKey = Key (*)(const T& entry);

  LobbyTransitionGroup(Query<LobbySelectResult<T>> query, SelectKey selectKey)
      : query(std::move(query)), selectKey(selectKey) {}

  void AddTransition(Key id, Transition transition) {
    if (!transitions.emplace(id, std::move(transition)).second) {
      throw std::logic_error("The key has a transition already.");
    }
  }

  void Run(LobbyDataViewContext& context) {
    keys.clear();
    for (const auto& row : query.Many(context)) keys.push_back(selectKey(row.selectedComponent));
    for (const Key key : keys) {
      if (const auto found = transitions.find(key); found != transitions.end()) found->second(key);
    }
  }
  void Run() { Run(LobbyDataViewContextManager::Peek()); }

 private:
  const Query<LobbySelectResult<T>> query;
  const SelectKey selectKey;
  std::map<Key, Transition> transitions;
  std::vector<Key> keys;
};

// A command with a model of its own, which lives as long as the command.
template <class TBaseCommand, class TModel>
class LobbyController : public TypedBaseCommand<TBaseCommand> {
 public:
  TModel& Model() { return *model; }  // for views; valid while the command exists

 protected:
  void Destroyed() override { model.reset(); }

  std::unique_ptr<TModel> model = std::make_unique<TModel>();
};
