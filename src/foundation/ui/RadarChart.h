// A spider's web of values: a frame with titles, and one or more filled shapes on it. Distances count in parts of the
// chart's own rectangle, whose middle is (0.5, 0.5); axis 0 points up, the others follow clockwise.
#pragma once

#include <string>
#include <vector>

#include "engine/draw.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

class RadarChartController;
class RadarChartBaseController;
class RadarChartValueController;
class RadarChartValueInfo;

ENUM(RaderChartType, Normal = 0)

// Draws into the mesh of its own element; it becomes dirty when anything about the chart changes.
class RadarChartGraphic : public Component {
public:
    void SetVerticesDirty() { dirty = true; }
    void Enabled() override { dirty = true; }
    void LateFrame() override;
    Ref<Mesh> mesh;

protected:
    virtual void Populate() = 0;
    // From parts of the rectangle to a place in it.
    Vec2 CreatePos(Vec2 part) const;
    void AddVertex(Vec2 part);

private:
    bool dirty = true;
};

// The frame, the inner rings and the axes.
class RadarChartBase : public RadarChartGraphic {
public:
    void SetParameters() { SetVerticesDirty(); }
    void Enabled() override;
    // Where the titles and values of the axes stand.
    std::vector<Vec2> GetVerticesPosition() const;

    Ref<RadarChartController> _chartController;

    FIELDS(mesh, _chartController)

protected:
    void Populate() override;

private:
    void DrawRing(float level);
    void DrawAxes(float level);
};

// The titles.
class RadarChartBaseInfo : public Component {
public:
    void SetupLabels(const std::vector<std::string> &labels);
    void UpdateLabels();
    void UpdateText(int index, const std::string &text);
    void ClearLabels();

    Ref<RadarChartBaseController> _baseController;
    Ref<Object> _root;
    Ref<Object> _label;
    Vec2 _offset{0, 15};
    std::vector<std::string> _data;

    FIELDS(_baseController, _root, _label, _offset, _data)

private:
    std::vector<Ref<Rect>> m_labelList;
};

class RadarChartBaseController : public Component {
public:
    void UpdateGraph(const std::vector<std::string> &labels);

    Ref<RadarChartBase> _base;
    Ref<RadarChartBaseInfo> _baseInfo;

    FIELDS(_base, _baseInfo)
};

// The filled shape of one set of values.
class RadarChartValueDisplay : public RadarChartGraphic {
public:
    void SetParameters();

    Ref<RadarChartValueController> _valueController;

    FIELDS(mesh, _valueController)

protected:
    void Populate() override;

private:
    int m_verticesCount = 5;
};

// The values of one set, from 0 to 1, and their labels.
class RadarChartValueInfo : public Component {
public:
    void UpdateValue(int index, float value);
    void UpdateLabels();
    Ref<Rect> GetLabel(int index) const;
    void ClearLabels();
    void ResetLabels();

    void Enabled() override { ResetLabels(); }
    void Disabled() override { ClearLabels(); }
    void Frame() override;

    Ref<RadarChartValueController> _valueController;
    Ref<RadarChartValueDisplay> _displayController;
    Ref<Object> _root;
    Ref<Object> _label;
    Vec2 _offset;
    std::vector<float> _data;
    float _defaultValue = 0.5f;

    FIELDS(_valueController, _displayController, _root, _label, _offset, _data, _defaultValue)

private:
    std::vector<Ref<Rect>> m_labelList;
    bool m_shouldUpdate = true;
};

class RadarChartValueController : public Component {
public:
    void UpdateGraphic();
    void Enabled() override;

    Ref<RadarChartController> _chartController;
    Ref<RadarChartValueDisplay> _value;
    Ref<RadarChartValueInfo> _valueInfo;

    FIELDS(_chartController, _value, _valueInfo)
};

// The whole chart. Call Init once; then write each value into the `_data` of a set's info, call its UpdateValue, and
// at the end SetParameters of the set's display.
class RadarChartController : public Component {
public:
    void Init(const std::vector<std::string> &labels);
    void SetupValueList();
    void UpdateValueList();
    void UpdateValueList(int index);
    // The point at a distance on an axis, in parts of the rectangle.
    static Vec2 OnAxis(int axis, int axes, float distance, float turn = 0);

    std::vector<Ref<Object>> _valueList;
    Ref<RadarChartBaseController> _baseController;
    Ref<Object> _valueListRoot;
    Ref<Object> _valuePrefab;
    int _verticesCount = 1;
    float _radius = 2.5f, _innerGridInterval = 0.2f, _lineWidth = 0.02f, _maxDisplayValue = 1;

    FIELDS(_valueList, _baseController, _valueListRoot, _valuePrefab, _verticesCount, _radius, _innerGridInterval,
           _lineWidth, _maxDisplayValue)
};

// Shows a chart with fixed values.
class TestUIController : public Component {
public:
    void FirstFrame() override;
    void OnAxisValueUpdate();
    static void DestroyChildren(const Ref<Object> &parent);

    Ref<RadarChartController> chart;
    std::vector<std::string> titles{"文明", "清廉", "防御", "武力", "探险", "生产"};
    std::vector<float> values{0.2f, 0.15f, 0, 0, 0, 0.5f};

    FIELDS(chart, titles, values)
    METHODS(OnAxisValueUpdate)
};

// Controls beside the demo chart that tell it of changes.
class ChartSideValueController : public Component {
public:
    void OnValueChange();
    METHODS(OnValueChange)
};
class ChartSideTitleController : public Component {
public:
    void OnValueChange() {}
    METHODS(OnValueChange)
};

}  // namespace Orvane::Game::Lumbrell
