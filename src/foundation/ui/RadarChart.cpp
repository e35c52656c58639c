/*
 * Builds the meshes and labels of a radar chart. Init has the frame and its titles made, adds a
 * copy of the value prefab as a set, then updates the sets. A set fits its values and labels to
 * the frame's axes and draws its shape from them. OnAxis gives the points for both meshes, and
 * GetVerticesPosition the places for titles and values alike. Changes mark a graphic dirty and
 * LateFrame fills its mesh later, so a new value needs the display's SetParameters to show in the
 * shape.
 */
#include "foundation/ui/RadarChart.h"

#include <algorithm>

#include "engine/format.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(RadarChartController);
COMPONENT(RadarChartBaseController);
COMPONENT(RadarChartBase);
COMPONENT(RadarChartBaseInfo);
COMPONENT(RadarChartValueController);
COMPONENT(RadarChartValueDisplay);
COMPONENT(RadarChartValueInfo);
COMPONENT(TestUIController);
COMPONENT(ChartSideValueController);
COMPONENT(ChartSideTitleController);

namespace {

constexpr Vec2 Middle{0.5f, 0.5f};

// Half the width of a ring's line, measured along an axis.
float HalfBand(const RadarChartController &chart) {
    // Two sides of a ring meet at an angle on the axis, so the line is cut aslant there and
    // measures more than its width. With 6 axes and a width of 0.02 the half is 0.02 / 0.866 / 2,
    // about 0.0115.
    return chart._lineWidth / std::cos(Radians(180 / float(chart._verticesCount))) / 2;
}

// A copy of a label at a place of its parent.
Ref<Rect> MakeLabel(const Ref<Object> &label, const Ref<Object> &root) {
    const Ref<Object> copy = Instantiate(label, root);
    copy->SetActive(true);
    return copy->GetRect();
}

// Sets the text of a label.
void Write(const Ref<Rect> &label, const std::string &words) {
    if (const Ref<Text> text = label ? label->object->GetBelow<Text>() : Ref<Text>()) text->text = words;
}

}  // namespace

// ---- Drawing

void RadarChartGraphic::LateFrame() {
    if (!dirty) return;
    // Cleared before drawing, so a request made while the mesh is being filled counts for the next
    // frame. Several requests before this point lead to one drawing.
    dirty = false;
    if (!mesh) mesh = Get<Mesh>();
    if (mesh) Populate();
}

Vec2 RadarChartGraphic::CreatePos(Vec2 part) const {
    const Ref<Rect> rect = GetRect();
    // With the pivot in the middle and a size of 200 by 200, part (0.5, 1) becomes (0, 100).
    return (part - rect->pivot) * rect->Size();
}

void RadarChartGraphic::AddVertex(Vec2 part) { mesh->corners.push_back({CreatePos(part), {}}); }

void RadarChartBase::Enabled() {
    if (!_chartController) _chartController = object->GetAbove<RadarChartController>();
    SetVerticesDirty();
}

void RadarChartBase::Populate() {
    if (!_chartController) return;
    const float most = _chartController->_maxDisplayValue, interval = _chartController->_innerGridInterval;
    mesh->Clear();
    DrawRing(most);
    DrawAxes(most);
    if (interval <= 0 || interval >= most) return;
    // The outer ring is drawn already. A greatest value of 1 and an interval of 0.2 give five
    // more, at 0, 0.2, 0.4, 0.6 and 0.8.
    for (int k = 0, count = int(most / interval); k < count; ++k) DrawRing(interval * float(k));
}

void RadarChartBase::DrawRing(float level) {
    const RadarChartController &chart = *_chartController;
    const int axes = chart._verticesCount, first = int(mesh->corners.size()), all = 2 * axes;
    const float half = HalfBand(chart), distance = chart._radius * level;
    for (int i = 0; i < axes; ++i) {
        AddVertex(RadarChartController::OnAxis(i, axes, distance - half));
        AddVertex(RadarChartController::OnAxis(i, axes, distance + half));
    }
    // Counted from first, inner corners are even and outer ones odd; each t makes the two
    // triangles of one side. The remainder closes the ring: with 6 axes the last t is 11 and gives
    // 10, 11, 0 and 0, 11, 1.
    for (int t = 1; t < all; t += 2)
        for (const int corner : {t - 1, t, t + 1, t + 1, t, t + 2}) mesh->triangles.push_back(first + corner % all);
}

void RadarChartBase::DrawAxes(float level) {
    const RadarChartController &chart = *_chartController;
    // The angle in degrees whose arc at the axis's end is half a line wide. A width of 0.02 at a
    // distance of 0.4 gives about 1.43, which is 0.01 to each side. Radius and level must not be
    // 0.
    const float turn = chart._lineWidth * 90 / (chart._radius * Pi * level);
    for (int i = 0; i < chart._verticesCount; ++i) {
        const Vec2 tip1 = RadarChartController::OnAxis(i, chart._verticesCount, chart._radius * level, -turn);
        const Vec2 tip2 = RadarChartController::OnAxis(i, chart._verticesCount, chart._radius * level, turn);
        const int first = int(mesh->corners.size());
        // Half the gap between the tips, laid around the middle, keeps the strip equally wide from
        // end to end.
        AddVertex(Middle + (tip1 - tip2) / 2);
        AddVertex(Middle + (tip2 - tip1) / 2);
        AddVertex(tip1);
        AddVertex(tip2);
        for (const int corner : {0, 3, 2, 0, 1, 3}) mesh->triangles.push_back(first + corner);
    }
}

std::vector<Vec2> RadarChartBase::GetVerticesPosition() const {
    std::vector<Vec2> places;
    if (!_chartController) return places;
    const RadarChartController &chart = *_chartController;
    for (int i = 0; i < chart._verticesCount; ++i)
        places.push_back(
            CreatePos(RadarChartController::OnAxis(i, chart._verticesCount, chart._radius * 1.2f + HalfBand(chart))));
    return places;
}

void RadarChartValueDisplay::SetParameters() {
    if (!_valueController || !_valueController->_chartController) return;
    // Populate compares this count with the number of values, so a change in the number of axes
    // has to come through here.
    m_verticesCount = _valueController->_chartController->_verticesCount;
    SetVerticesDirty();
}

void RadarChartValueDisplay::Populate() {
    if (!_valueController || !_valueController->_chartController || !_valueController->_valueInfo) return;
    const std::vector<float> &values = _valueController->_valueInfo->_data;
    const int count = int(values.size());
    mesh->Clear();
    AddVertex(Middle);
    if (count != m_verticesCount || count <= 0) return;
    for (int i = 0; i < count; ++i) {
        const float distance = _valueController->_chartController->_radius * values[size_t(i)];
        AddVertex(RadarChartController::OnAxis(i, count, distance));
        // A fan around corner 0. With 6 values the last triangle is 0, 6, 1, which closes the
        // shape.
        for (const int corner : {0, i + 1, (i + 1) % count + 1}) mesh->triangles.push_back(corner);
    }
}

// ---- Titles

void RadarChartBaseController::UpdateGraph(const std::vector<std::string> &labels) {
    if (_base) _base->SetParameters();
    if (!_baseInfo) return;
    _baseInfo->SetupLabels(labels);
    _baseInfo->UpdateLabels();
}

void RadarChartBaseInfo::SetupLabels(const std::vector<std::string> &labels) {
    if (!_baseController || !_baseController->_base || !_label) return;
    _data = labels;
    ClearLabels();
    for (const Vec2 place : _baseController->_base->GetVerticesPosition()) {
        m_labelList.push_back(MakeLabel(_label, _root));
        m_labelList.back()->at = place - _offset;
    }
}

void RadarChartBaseInfo::UpdateLabels() {
    for (size_t i = 0; i < std::min(m_labelList.size(), _data.size()); ++i) Write(m_labelList[i], _data[i]);
}

void RadarChartBaseInfo::UpdateText(int index, const std::string &text) {
    _data.at(size_t(index)) = text;
    Write(m_labelList.at(size_t(index)), text);
}

void RadarChartBaseInfo::ClearLabels() {
    // Takes all children of _root, not just the labels made here, so nothing that should stay may
    // stand under it.
    TestUIController::DestroyChildren(_root);
    m_labelList.clear();
}

// ---- Values

void RadarChartValueInfo::UpdateValue(int index, float value) {
    // Changes the number and its label but not the shape; the caller marks the display afterwards.
    // An index beyond the values throws.
    _data.at(size_t(index)) = value;
    Write(GetLabel(index), Format("（{0:N0}）", value * 100));
}

void RadarChartValueInfo::UpdateLabels() {
    if (!_label || !_valueController || !_valueController->_chartController) return;
    const Ref<RadarChartBaseController> base = _valueController->_chartController->_baseController;
    if (!base || !base->_base) return;
    const std::vector<Vec2> places = base->_base->GetVerticesPosition();
    // UpdateValue below needs an entry for each axis. New axes start at the default value, and
    // values beyond the last axis are dropped.
    _data.resize(places.size(), _defaultValue);
    while (m_labelList.size() < places.size()) m_labelList.push_back(MakeLabel(_label, _root));
    for (; m_labelList.size() > places.size(); m_labelList.pop_back())
        if (const Ref<Rect> label = m_labelList.back()) Destroy(label->object);
    for (size_t i = 0; i < places.size(); ++i) {
        m_labelList[i]->at = places[i] + Vec2{0, -18} - _offset;
        UpdateValue(int(i), _data[i]);
    }
}

Ref<Rect> RadarChartValueInfo::GetLabel(int index) const {
    return index >= 0 && size_t(index) < m_labelList.size() ? m_labelList[size_t(index)] : Ref<Rect>();
}

void RadarChartValueInfo::ClearLabels() {
    for (const Ref<Rect> &label : m_labelList)
        if (label) Destroy(label->object);
    m_labelList.clear();
}

void RadarChartValueInfo::ResetLabels() {
    ClearLabels();
    UpdateLabels();
}

void RadarChartValueInfo::Frame() {
    if (!std::exchange(m_shouldUpdate, false)) return;
    if (_displayController) _displayController->SetVerticesDirty();
}

void RadarChartValueController::Enabled() {
    if (!_chartController) _chartController = object->GetAbove<RadarChartController>();
}

void RadarChartValueController::UpdateGraphic() {
    // Brings the number of values to that of the axes; while the two differ, the shape stays
    // empty.
    if (_valueInfo) _valueInfo->UpdateLabels();
    if (_value) _value->SetParameters();
}

// ---- The whole

Vec2 RadarChartController::OnAxis(int axis, int axes, float distance, float turn) {
    // A positive turn runs against the clock. Axis 1 of 6 points to 30 degrees, and axis 3 at a
    // distance of 0.4 ends at (0.5, 0.1).
    return Middle + Turn({distance, 0}, 90 - 360 / float(axes) * float(axis) + turn);
}

void RadarChartController::Init(const std::vector<std::string> &labels) {
    if (_baseController) _baseController->UpdateGraph(labels);
    // Adds a set at each call, so a second Init would put another shape on the chart.
    SetupValueList();
    UpdateValueList();
}

void RadarChartController::SetupValueList() {
    if (!_valueListRoot || !_valuePrefab) return;
    const Ref<Object> set = Instantiate(_valuePrefab, _valueListRoot);
    _valueList.push_back(set);
    set->name = "Value " + std::to_string(_valueList.size());
    set->SetActive(true);
}

void RadarChartController::UpdateValueList() {
    for (size_t i = 0; i < _valueList.size(); ++i) UpdateValueList(int(i));
}

void RadarChartController::UpdateValueList(int index) {
    const Ref<Object> set = _valueList.at(size_t(index));
    if (const Ref<RadarChartValueController> values = set ? set->Get<RadarChartValueController>() : nullptr)
        values->UpdateGraphic();
}

// ---- The demo panel

void TestUIController::FirstFrame() {
    chart->Init(titles);
    OnAxisValueUpdate();
}

void TestUIController::OnAxisValueUpdate() {
    // Needs Init to have added a set, and no more values here than that set holds, as the checked
    // accesses throw otherwise.
    const Ref<RadarChartValueController> set = chart->_valueList.at(0)->Get<RadarChartValueController>();
    for (size_t i = 0; i < values.size(); ++i) set->_valueInfo->UpdateValue(int(i), values[i]);
    set->_value->SetParameters();
}

// The count is read anew each round, so this relies on Destroy taking the child off its parent at
// once.
void TestUIController::DestroyChildren(const Ref<Object> &parent) {
    while (parent && parent->ChildCount() > 0) Destroy(parent->Child(parent->ChildCount() - 1));
}

void ChartSideValueController::OnValueChange() {
    if (const Ref<TestUIController> panel = object->GetAbove<TestUIController>()) panel->OnAxisValueUpdate();
}

}  // namespace Orvane::Game::Lumbrell
