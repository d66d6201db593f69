#pragma once
#include <concepts>

#include "entitystore/QuerySteps.h"

// A query on a model, declared once as an expression:
//
//   inline const auto GetOrderedSlots =
//       FromComponentTable<Slot>().Where(IsPlayerSlot).Sort(BySlotIndex).Select(As<LobbySlotArchetype>);
//   inline const auto GetSlotByIndex =
//       FromComponentTable<Slot, SlotIndex>().Where(HasIndex).Select(As<LobbySlotArchetype>);
//
//   for (const LobbySlotArchetype slot : GetOrderedSlots.Many()) …
//   GetSlotByIndex.Single(SlotIndex::Slot0).Destroy();
//
// The functions get a row, and optionally the query's parameter. The context caches the results; after a change of the
// model, only the steps whose input has changed run again. A query returns a reference to the cached list, which its
// next run may overwrite: copy the list if the loop over it changes the model or waits.
template <class Row, class Parameter = NoParameter>
class Query {
 public:
  // ---- Declaration. Steps can only be added within the expression that declares the query.

  template <class Predicate>
  Query Where(Predicate predicate) && {
    return std::move(*this).template Add<WhereStep<Row, Parameter, Predicate>>(isCacheable, std::move(predicate));
  }
  // For conditions on data outside the model. The query can't notice their changes, so it isn't cached.
  template <class Predicate>
  Query WhereNow(Predicate predicate) && {
    return std::move(*this).template Add<WhereStep<Row, Parameter, Predicate>>(false, std::move(predicate));
  }
  template <class Function>
  auto Select(Function function) && {
    using Result = std::decay_t<decltype(Ask(function, std::declval<const Row&>(), std::declval<const Parameter&>()))>;
    return Query<Result, Parameter>(
        std::make_shared<SelectStep<Row, Result, Parameter, Function>>(std::move(step), std::move(function)),
        isCacheable);
  }
  template <class Less>
  Query Sort(Less less) && {
    return std::move(*this).template Add<SortStep<Row, Parameter, Less>>(isCacheable, std::move(less));
  }

  // Keeps the rows whose entity is selected by `list`; `key` can return another entity for a row. `list` gets the same
  // parameter, or what `parameterOf` returns for it.
  template <class OtherParameter, class Key = EntityOfRow, class ParameterOf = TheSameParameter>
  Query In(const Query<LobbyEntity, OtherParameter>& list, Key key = {}, ParameterOf parameterOf = {}) && {
    return std::move(*this).template Add<InStep<true, Row, Parameter, OtherParameter, Key, ParameterOf>>(
        isCacheable && list.isCacheable, list, std::move(key), std::move(parameterOf));
  }
  template <class OtherParameter, class Key = EntityOfRow, class ParameterOf = TheSameParameter>
  Query NotIn(const Query<LobbyEntity, OtherParameter>& list, Key key = {}, ParameterOf parameterOf = {}) && {
    return std::move(*this).template Add<InStep<false, Row, Parameter, OtherParameter, Key, ParameterOf>>(
        isCacheable && list.isCacheable, list, std::move(key), std::move(parameterOf));
  }
  Query Union(const Query<Row>& list) && {
    return std::move(*this).template Add<UnionStep<Row, Parameter>>(isCacheable && list.isCacheable, list);
  }

  // ---- Results. Only a query without a parameter can be called without one.

  const std::vector<Row>& Many(LobbyDataViewContext& context, const Parameter& parameter = None()) const {
    const LobbyDataViewContextBlock block(context);
    return Many(parameter);
  }
  const std::vector<Row>& Many(const Parameter& parameter = None()) const {
    return Run(LobbyDataViewContextManager::Peek(), parameter).List();
  }
  const Row& Single(LobbyDataViewContext& context, const Parameter& parameter = None()) const {
    const auto& rows = Many(context, parameter);
    if (rows.size() != 1) throw std::logic_error("Expecting a single result.");
    return rows.front();
  }
  const Row& Single(const Parameter& parameter = None()) const {
    return Single(LobbyDataViewContextManager::Peek(), parameter);
  }
  template <class Action>
  void Foreach(Action action) const {
    for (const Row& row : Many()) action(row);
  }

  // Counts the updates of the result in this context. Throws if the query has never run there.
  std::uint32_t GetVersion(const LobbyDataViewContext& context, const Parameter& parameter = None()) const {
    const auto known = context.answers.find(step.get());
    if (known != context.answers.end()) {
      const auto& answers = static_cast<const AnswersToThis&>(*known->second).byParameter;
      const auto answer = answers.find(KeyOf(parameter));
      if (answer != answers.end() && answer->second.version) return answer->second.version;
    }
    throw std::logic_error("The query has never run in this context.");
  }

 private:
  static Parameter None()
    requires std::same_as<Parameter, NoParameter>
  {
    return {};
  }

  template <class, class>
  friend class Query;
  template <bool, class, class, class, class, class>
  friend class InStep;
  template <class, class>
  friend class UnionStep;
  template <class T, class P>
  friend Query<LobbySelectResult<T>, P> FromComponentTable();

  using Step = QueryStep<Row, Parameter>;

  // Caching a result for each parameter only pays for types with few values.
  static constexpr bool isKeptByParameter = std::same_as<Parameter, NoParameter> || std::is_enum_v<Parameter>;
  static int KeyOf(const Parameter& parameter) {
    if constexpr (std::is_enum_v<Parameter>) return int(parameter);
    return 0;
  }

  struct Answer {
    const std::vector<Row>& List() const { return list ? *list : copy; }

    std::uint32_t version = 0;
    std::uint32_t modelVersion = 0;
    std::unique_ptr<StepState> state;        // null: nothing is cached
    const std::vector<Row>* list = nullptr;  // of the last step, if it makes one
    std::vector<Row> copy;                   // otherwise
  };
  struct AnswersToThis : LobbyDataViewContext::Answers {
    explicit AnswersToThis(std::shared_ptr<const Step> step) : step(std::move(step)) {}
    std::shared_ptr<const Step> step;  // owned, because its address is the key of these answers
    std::unordered_map<int, Answer> byParameter;
  };

  Query(std::shared_ptr<const Step> step, bool isCacheable) : step(std::move(step)), isCacheable(isCacheable) {}

  template <class Next, class... Arguments>
  Query Add(bool cacheable, Arguments... arguments) && {
    return Query(std::make_shared<Next>(std::move(step), std::move(arguments)...), cacheable);
  }

  const Answer& Run(LobbyDataViewContext& context, const Parameter& parameter) const {
    auto& known = context.answers[step.get()];
    if (!known) known = std::make_unique<AnswersToThis>(step);
    Answer& answer = static_cast<AnswersToThis&>(*known).byParameter[KeyOf(parameter)];
    const std::uint32_t modelVersion = context.model.Version();
    if (isCacheable && answer.state && answer.modelVersion == modelVersion) return answer;

    try {
      if (!answer.state) answer.state = step->NewState();
      if (step->Update(context, parameter, *answer.state, !isCacheable)) {
        answer.list = step->FindList(*answer.state);
        if (!answer.list) step->Rows(context, *answer.state).CopyTo(answer.copy);
        ++answer.version;
      }
      answer.modelVersion = modelVersion;
    } catch (...) {
      // Drops the incomplete result. The version stays, because other queries compare it.
      answer.state = nullptr;
      throw;
    }
    return answer;
  }

  std::shared_ptr<const Step> step;  // the last one; refers to those before it
  bool isCacheable = isKeptByParameter;
};

// All entities that have a component of this type, in the order of its table.
template <class T, class Parameter = NoParameter>
Query<LobbySelectResult<T>, Parameter> FromComponentTable() {
  using Answer = Query<LobbySelectResult<T>, Parameter>;
  return Answer(std::make_shared<TableStep<T, Parameter>>(), Answer::isKeptByParameter);
}

// For `Select`: the row's entity, and a view of it.
inline constexpr EntityOfRow TheEntity;
template <class Archetype>
inline constexpr auto As = [](const auto& row) { return Archetype(row.lobbyEntity); };
